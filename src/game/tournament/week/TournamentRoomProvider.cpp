#include "game/tournament/week/TournamentRoomProvider.h"

#include "base/json/Records.h"
#include "engine/frame/Wait.h"
#include "game/analytics/AppAnalytics.h"

TournamentRoomProvider::TournamentRoomProvider(
    TournamentServices& services, std::string playerId, std::string roomId, std::string leagueId,
    const std::string& weekId)
    : RoomId(std::move(roomId)),
      LeagueId(std::move(leagueId)),
      _services(services),
      _playerId(std::move(playerId)),
      _roomNode(services.Paths.GetRoomNodePath(weekId, LeagueId, RoomId))
{
}

Task<> TournamentRoomProvider::Connect()
{
    _listener = _services.Database().Listen(_roomNode, {this, &TournamentRoomProvider::OnNode});
    co_await Wait::Until([this] { return RoomModel.has_value(); });
    if (!_services.Saved.HasRoom)
        _services.Analytics.TrackTournamentRoomUsersEvent(RoomModel->Count());
    _services.Saved.HasRoom = true;
}

void TournamentRoomProvider::OnNode(const NodeSnapshot& node)
{
    if (IsDelivered(node) && node.Value)
        MakeModelSnapshot(*node.Value);
}

void TournamentRoomProvider::MakeModelSnapshot(const Json& record)
{
    const Json* roster = record.Find("Roster");
    if (!roster || !roster->IsObject())
        return;
    RoomSnapshot room;
    for (const auto& [id, entry] : roster->Members())
        if (entry.IsObject())
            room.Roster.Set(id, ReadRecord<UserShortSnapshot>(entry));
    if (!room.Roster.Contains(_playerId))
        return;
    RoomModel.emplace(room, _playerId);
    OnChangedEvent();
}
