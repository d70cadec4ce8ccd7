#include "app/ServerRecords.h"

#include "engine/preferences/Preferences.h"
#include "engine/resources/Files.h"

namespace
{
constexpr const char* ServerIdKey = "_ServerId";
constexpr const char* ProgressMarkKey = "_IsCloudCopyBehind";
constexpr const char* PublishedCopies = "Configs";

constexpr const char* ServerKeys[] = {
    "singIn_data",
    "_FirestoreProgressSaveStatus",
    "_IsFirestoreProgressRestored",
    "_CloudCopyAccount",
    "_CloudCopyRevision",
    "_CloudCopySave",
    "_CloudCopyLevels",
    "_CloudCopyGoods",
    "_CloudSentSave",
    "_CloudGiftGoods",
    "_TeamName",
    "_LeavedTeamName",
    "_TeamLastLeaveTime",
    "_TeamNeedToShowKickWarningDialog",
    "_TeamPendingAction",
    "_TournamentUserId",
    "_TournamentRoomId",
    "_TournamentHasRoom",
    "_TournamentLeagueLast",
    "_TournamentScore",
    "_TournamentUnsentPoints",
    "_TournamentCurrentWeek",
    "_TournamentPaidWeek",
    "_TournamentLastSeenPlace",
    "_TournamentLastSeenRoom",
};

// All of these values are whole numbers or texts.
void Move(Preferences& saved, const std::string& from, const std::string& to)
{
    saved.DeleteKey(to);
    if (const int number = saved.GetInt(from); number != 0)
        saved.SetInt(to, number);
    else if (const std::string text = saved.GetString(from); !text.empty())
        saved.SetString(to, text);
    saved.DeleteKey(from);
}
}

void UseServerRecords(Preferences& saved, const Files& files, const std::string& serverId)
{
    const bool isKnown = saved.HasKey(ServerIdKey);
    const std::string before = saved.GetString(ServerIdKey);
    saved.SetString(ServerIdKey, serverId);
    if (!isKnown || before == serverId)
        return;
    for (const std::string key : ServerKeys)
    {
        Move(saved, key, key + "@" + before);
        Move(saved, key + "@" + serverId, key);
    }
    // What was played on the other server is not in this one's copy of the game.
    saved.SetInt(ProgressMarkKey, true);
    files.Delete(PublishedCopies);
}
