/*
 * Signs up, out and in through the account sheet, and reads the outcome from the sheet's message
 * and from facebookModel. Try fills in and confirms one sheet for both tests and hands it back
 * once the answer has had a moment to come. The first test goes through a whole account's life
 * with the log recorded; the second takes away the network, then the server.
 */
using Phone;
using QTK;

namespace Tests;

public sealed class AccountTests : HomeWorld
{
    const string Phrase = "a dog on the doorstep";

    [Fact]
    public void An_account_is_made_and_used_again_and_no_secret_is_written_down()
    {
        var log = new List<string>();
        void Hear(string text, string trace, LogKind kind) => log.Add(text);
        Logger.IsEnabled = true;
        Logger.Written += Hear;
        try
        {
            AccountButton.Press();
            Assert.Equal("A pass phrase has at least 8 letters.", Try("short", true).Message.Value);
            Assert.DoesNotContain("dog", Try(Phrase, true).PhraseField.Label.Value);
            WaitFor(Models.facebookModel.isFBBinding);
            // Kept before ForgetAccount: the id must come back at the next sign-in, and this first
            // token is searched for at the end along with the later one.
            string id = Models.facebookModel.GetFBLoginID(), token = Models.facebookModel.Token;
            Models.facebookModel.ForgetAccount();
            Frame.Run(1);

            AccountButton.Press();
            Assert.Equal("That name is taken. Try another.", Try(Phrase, true).Message.Value);
            Assert.Equal("The name or the pass phrase is wrong.", Try("a cat on the roof", false).Message.Value);
            Try(Phrase, false);
            WaitFor(Models.facebookModel.isFBBinding);
            Assert.Equal(id, Models.facebookModel.GetFBLoginID());

            Handset.Current.Dispose();
            string written = string.Concat(log.Concat(Directory.GetFiles(DataFolder.Path, "*.json*").Select(File.ReadAllText)));
            foreach (string secret in (string[])[Phrase, token, Models.facebookModel.Token, DeviceId.Value, Cipher.Key])
                Assert.DoesNotContain(secret, written);
        }
        finally
        {
            // The logger outlives the test, so a handler left on it would go on collecting.
            Logger.Written -= Hear;
        }
    }

    [Fact]
    public void Without_a_network_or_a_server_the_player_is_told_and_stays_signed_out()
    {
        Handset.Current.Facts.Trouble = Trouble.Absent;
        AccountButton.Press();
        // Without a network no sheet opens at all, only a tip.
        Assert.Equal((null, true), (Handset.Current.Sheet, Find<TipViewLogic>().Exists()));
        Handset.Current.Facts.Trouble = Trouble.None;
        Handset.Current.Server = WebRequest.InsideAddress + "/nowhere";
        AccountButton.Press();
        Assert.StartsWith("The server does not answer", Try(Phrase, true).Message.Value);
        PhoneSheets.Decline();
        Assert.False(Models.facebookModel.isFBLogin());
    }

    /// <summary>
    /// The name is the same at each call, which is why a second sign-up finds it taken.
    /// </summary>
    static AccountSheet Try(string phrase, bool isNew)
    {
        var sheet = PhoneSheets.WaitFor<AccountSheet>();
        Frame.Tick();
        (sheet.NameField.Value, sheet.PhraseField.Value, sheet.NewAccount.Value) = ("Orvia", phrase, isNew);
        sheet.Confirm();
        Frame.Run(0.1);
        return sheet;
    }
}
