#include "cloud/tournament/Rooms.h"

#include "base/text/Numbers.h"

namespace Cloud
{
namespace
{
std::string LeagueFolder(const std::string& weekFolder, const UserSnapshot& user)
{
    return weekFolder + "Rooms/" + user.LeagueLast + "/";
}

void StoreRoomSize(Transaction& transaction, const std::string& path, int64_t count)
{
    const size_t name = path.rfind('/') + 1;
    if (const auto number = path[name] == 'r' ? TryParseInt(path.substr(name + 1)) : std::nullopt)
        transaction.Run(
            "INSERT INTO rooms VALUES ($1, $2, $3) ON CONFLICT (folder, number) DO UPDATE"
            " SET players = excluded.players",
            {path.substr(0, name), int64_t(*number), count});
}

void ChangeRoom(Transaction& transaction, const std::string& path, const std::function<void(RoomSnapshot&)>& change)
{
    const Document stored = transaction.Get(path);
    RoomSnapshot room = stored.Exists() ? ReadRecord<RoomSnapshot>(stored.Text) : RoomSnapshot();
    const size_t countBefore = room.Roster.Count();
    change(room);
    if (!stored.Exists() && room.Roster.IsEmpty())
        return;
    room.Count = int(room.Roster.Count());
    transaction.StoreText(path, WriteRecord(room));
    if (room.Roster.Count() != countBefore)
        StoreRoomSize(transaction, path, room.Count);
}
}

std::string JoinRoom(
    Transaction& transaction, const std::string& weekFolder, const std::string& userId, const UserSnapshot& user,
    int capacity)
{
    const std::string folder = LeagueFolder(weekFolder, user);
    // "number + 0" keeps Postgres from using the order of the numbers, which would lead through all full rooms first.
    const auto found = transaction.Run(
        "SELECT COALESCE((SELECT MIN(number + 0) FROM rooms WHERE folder = $1 AND players < $2),"
        " (SELECT MAX(number) + 1 FROM rooms WHERE folder = $1), 1)",
        {folder, int64_t(capacity)});
    const std::string id = "r" + found[0][0];
    ChangeRoom(
        transaction, folder + id,
        [&](RoomSnapshot& room) { room.Roster.Set(userId, {user.Name, user.Avatar, user.Score}); });
    return id;
}

void UpdateEntryInRoom(
    Transaction& transaction, const std::string& weekFolder, const std::string& userId, const UserSnapshot& user)
{
    ChangeRoom(
        transaction, LeagueFolder(weekFolder, user) + user.RoomId,
        [&](RoomSnapshot& room)
        {
            if (UserShortSnapshot* entry = room.Roster.Find(userId))
                *entry = {user.Name, user.Avatar, user.Score, entry->IsNameHidden};
        });
}

void LeaveRoom(
    Transaction& transaction, const std::string& weekFolder, const std::string& userId, const UserSnapshot& user)
{
    ChangeRoom(
        transaction, LeagueFolder(weekFolder, user) + user.RoomId,
        [&](RoomSnapshot& room) { room.Roster.Remove(userId); });
}

void UpdateRoomSize(Transaction& transaction, const std::string& path, const std::optional<Json>& body)
{
    const Json* roster = body ? body->Find("Roster") : nullptr;
    StoreRoomSize(transaction, path, roster && roster->IsObject() ? std::ssize(roster->Members()) : 0);
}

void ForgetRooms(Transaction& transaction, const std::string& weekFolder)
{
    transaction.Run("DELETE FROM rooms WHERE folder >= $1 AND folder < $2", {weekFolder, EndOfFolder(weekFolder)});
}
}
