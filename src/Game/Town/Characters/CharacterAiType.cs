/// <summary>What drives an actor: a story character's strolls, or a role in the restaurant.</summary>
public enum CharacterAiType { Story, Waiter, Guest, Chef, Bartender, Receptionist, LobbyManager, Purifier }
