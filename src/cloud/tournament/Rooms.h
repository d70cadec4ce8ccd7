#pragma once

#include "cloud/database/Transaction.h"
#include "cloud/tournament/TournamentRecords.h"

// The rooms of a week follow the records of its players. The folder of the week ends with "/".
namespace Cloud
{
// The oldest room of the player's league that has a free place, else a new one. Answers its id.
std::string JoinRoom(
    Transaction& transaction, const std::string& weekFolder, const std::string& userId, const UserSnapshot& user,
    int capacity);
void ShowScoreInRoom(
    Transaction& transaction, const std::string& weekFolder, const std::string& userId, const UserSnapshot& user);
void LeaveRoom(
    Transaction& transaction, const std::string& weekFolder, const std::string& userId, const UserSnapshot& user);

// Remembers how full a room is that somebody writes past the rules.
void NoteRoom(Transaction& transaction, const std::string& path, const std::optional<Json>& body);
void ForgetRooms(Transaction& transaction, const std::string& weekFolder);
}
