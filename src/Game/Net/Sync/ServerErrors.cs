using Newtonsoft.Json.Linq;
using QTK;
using static NetCode;

/// <summary>What the game does when the server refuses a request. It depends on the code alone.</summary>
sealed class ServerErrors(ServerManager server)
{
    const int MostTries = 5;

    /// <summary>Refusals since the server last took what the game had to say.</summary>
    int tries;

    internal void Handle(ServerBackData reply)
    {
        switch ((NetCode)reply.code)
        {
            case ParameterError2 when $"{reply.data}".Contains("活动不存在"):
                break;
            case >= ParameterError2 and <= ItemErrorError or UpdateFail or ConflictCode or DataIncomplete or DataDifferent:
                server.Queue.Drop();
                TryAgain(server.GetUserServerData);
                break;
            case VersionError:
                server.ShowVersionUpgradeView();
                break;
            case TokenDeactivatedError or TokenMissError or TokenFormatError or AccountError:
                server.serverModel.ForgetToken();
                TryAgain(server.LoginGameGetServerData);
                break;
            case AccountMiss or FacebookUnbounded or FacebookUpdateFail:
                Player.facebookModel.ForgetAccount();
                TryAgain(server.LoginGameGetServerData);
                break;
            case DataHasError:
                EmptyRecord(reply);
                break;
        }
    }

    internal void Forget() => tries = 0;

    internal void EmptyRecord(ServerBackData reply)
    {
        if (reply.data is JObject details)
            server.Queue.Empty(details["errorId"] is JValue { Value: long id } ? id : -1);
    }

    /// <summary>At once the first time, then after 2, 4, 8 and 16 seconds. After that the next upload begins with a login.</summary>
    void TryAgain(Action request)
    {
        if (tries >= MostTries)
        {
            (tries, server.isLoginSuccess) = (0, false);
            return;
        }
        this.After(tries == 0 ? 0 : 1 << tries, request);
        tries++;
    }
}
