#pragma once

#include "base/random/Random.h"
#include "game/tournament/week/TournamentUtils.h"
#include "kit/config/RemoteValues.h"
#include "services/cloud/client/CloudConnection.h"

// The paths of the tournament's nodes in the database. The name of the root comes from the configuration and may
// change, so it is read each time.
class RealtimeDatabaseConsts : public Object
{
public:
    using Id = const std::string&;

    RealtimeDatabaseConsts(const RemoteValues& config, CloudConnection& cloud, Random& random)
        : _config(config),
          _cloud(cloud),
          _random(random)
    {
    }

    std::string GetRootNodeName() const { return _config.TournamentRootNodeName(); }
    std::string GetSettingsNode() const { return GetRootNodeName() + "/!Settings"; }
    std::string GetSettingsIsEnabledNode() const { return GetSettingsNode() + "/IsEnabled"; }
    std::string GetSettingsCurrentWeekNode() const { return GetSettingsNode() + "/CurrentWeek"; }
    std::string GetSettingsPrevWeekNode() const { return GetSettingsNode() + "/PrevWeek"; }
    std::string GetSettingsTestDateOffsetNode() const { return GetSettingsNode() + "/_testDateOffsetHours"; }

    std::string GetWeekNodePath(Id week) const { return GetRootNodeName() + "/" + week; }
    std::string GetWeekMetaNodePath(Id week) const { return GetWeekNodePath(week) + "/!Meta"; }
    std::string GetWeekIsFinishedNodePath(Id week) const { return GetWeekMetaNodePath(week) + "/IsFinished"; }
    std::string GetUserNodePath(Id week, Id user) const { return GetWeekNodePath(week) + "/Users/" + user; }
    std::string GetRoomNodePath(Id week, Id league, Id room) const
    {
        return GetWeekNodePath(week) + "/Rooms/" + league + "/" + room;
    }
    std::string GetFreeRoomNodePath(Id week, Id league, Id room) const
    {
        return GetRoomNodePath(week, league, "!FreeRooms/" + room);
    }

    // "03_01", or "03_01_48213" with a random number.
    std::string GetLeagueString(int leagueSin, int leagueJun, bool needAdRandom) const
    {
        const std::string id = TournamentUtils::GetLeagueId(leagueSin, leagueJun);
        return needAdRandom ? id + "_" + std::to_string(_random.Range(10'000, 100'000)) : id;
    }

    std::string GetReferenceUrl() const { return _cloud.Address(); }
    // The address at which an operator ends the running week. {0} stands for the name of the root.
    std::string GetRecountUrl() const { return GetReferenceUrl() + "/recount?root={0}"; }

private:
    const RemoteValues& _config;
    CloudConnection& _cloud;
    Random& _random;
};
