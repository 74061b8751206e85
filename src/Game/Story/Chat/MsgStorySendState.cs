/// <summary>The send box: not the player's turn, being typed, completed by a press, ready to be sent.</summary>
public enum MsgStorySendState { DEFAULT, ANIM_PLAY, ANIM_END, SEND_TEXT }
