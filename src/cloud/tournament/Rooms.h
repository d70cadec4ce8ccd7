#pragma once

#include "cloud/database/Transaction.h"
#include "cloud/tournament/TournamentRecords.h"

// Keeps the rooms of a week in step with the records of its players. weekFolder ends with "/".
namespace Cloud
{
// Puts the player into the oldest room of their league that has a free place, or into a new one. Returns its id.
std::string JoinRoom(
    Transaction& transaction, const std::string& weekFolder, const std::string& userId, const UserSnapshot& user,
    int capacity);
void UpdateEntryInRoom(
    Transaction& transaction, const std::string& weekFolder, const std::string& userId, const UserSnapshot& user);
void LeaveRoom(
    Transaction& transaction, const std::string& weekFolder, const std::string& userId, const UserSnapshot& user);

// Stores how many players a room has when it was written directly, past all rules.
void UpdateRoomSize(Transaction& transaction, const std::string& path, const std::optional<Json>& body);
void ForgetRooms(Transaction& transaction, const std::string& weekFolder);
}
