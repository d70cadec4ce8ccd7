#pragma once

#include "game/tournament/week/TournamentServices.h"

// Follows the room that the server has put the player in.
class TournamentRoomProvider : public Object
{
public:
    TournamentRoomProvider(
        TournamentServices& services, std::string playerId, std::string roomId, std::string leagueId,
        const std::string& weekId);

    const std::string RoomId;
    const std::string LeagueId;
    // The room according to the last record that lists the player.
    std::optional<TournamentRoomModel> RoomModel;
    Event<> OnChangedEvent;

    // Ends when RoomModel is set.
    Task<> Connect();
    // The path of the room in the database, which no other room has.
    const std::string& Path() const { return _roomNode; }

private:
    void OnNode(const NodeSnapshot& node);
    void MakeModelSnapshot(const Json& record);

    TournamentServices& _services;
    const std::string _playerId;
    const std::string _roomNode;
    ListenerHandle _listener;
};
