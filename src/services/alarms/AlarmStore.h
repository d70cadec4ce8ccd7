#pragma once

#include "base/dates/DateTime.h"
#include "base/json/Archive.h"

#include <filesystem>
#include <functional>

// A reminder with its final texts, so that it can be shown without the game. Times are ticks in local time, so that a
// reminder keeps its hour when the time zone changes.
struct Alarm
{
    std::string Id;
    int Slot = 0;
    int64_t Due = 0;
    // After this time, the reminder is out of date and is not shown. 0 means never.
    int64_t Expires = 0;
    std::string Title;
    std::string Message;

    bool operator==(const Alarm&) const = default;
    void Fields(Archive& a);
};

// Everything that is saved about the game's reminders.
struct AlarmBook
{
    // Nothing until the player has answered.
    std::optional<bool> IsAllowed;
    // At most one a slot, the earliest first.
    std::vector<Alarm> Pending;
    std::optional<Alarm> Shown;
    std::string ClickedId;

    // Replaces the slot's reminder, or removes it if there is no new one.
    void Put(int slot, const std::optional<Alarm>& alarm);
    void DropDue(int64_t now);
    // If several reminders are due, only the latest is shown. It replaces the one that was shown before. What was due
    // on an earlier day, while the machine was off, is dropped if another reminder is still to come today.
    void ShowDue(int64_t now);
    // False when no such reminder is shown.
    bool Click(const std::string& id);

    bool operator==(const AlarmBook&) const = default;
    void Fields(Archive& a);
};

// A lock on a file, which works between threads and between processes. Child processes do not inherit it.
class AlarmFileLock
{
public:
    explicit AlarmFileLock(const std::filesystem::path& file, bool waits = true);
    ~AlarmFileLock();
    AlarmFileLock(const AlarmFileLock&) = delete;

    bool IsHeldByAnother() const { return _isHeldByAnother; }

private:
    int _handle;
    bool _isHeldByAnother = false;
};

// Keeps the AlarmBook in a file in the player's folder. The game shares it with the program that shows reminders while
// the game is closed.
class AlarmStore
{
public:
    static constexpr const char* FileName = "reminders.json";

    explicit AlarmStore(std::filesystem::path folder) : _folder(std::move(folder)) {}

    // Returns an empty book if the file is missing or damaged.
    AlarmBook Read() const;
    // Returns the book after the change. The file is written only if something has changed.
    AlarmBook Change(const std::function<void(AlarmBook&)>& change) const;

    // The running game locks this file. The lock of the whole folder is a different one, because checking it could stop
    // a game from starting.
    std::filesystem::path GameLockFile() const { return _folder / "reminders.game"; }
    bool IsGameRunning() const { return AlarmFileLock(GameLockFile(), false).IsHeldByAnother(); }

private:
    const std::filesystem::path _folder;
};
