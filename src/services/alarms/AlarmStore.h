#pragma once

#include "base/dates/DateTime.h"
#include "base/json/Archive.h"

#include <filesystem>
#include <functional>

// A reminder with its finished texts: whoever shows it needs nothing of the game. Times are ticks as the player's clock
// shows them, so a reminder keeps its hour when that changes.
struct Alarm
{
    std::string Id;
    int Slot = 0;
    int64_t Due = 0;
    // It is no longer true afterwards; 0 for never.
    int64_t Expires = 0;
    std::string Title;
    std::string Message;

    bool operator==(const Alarm&) const = default;
    void Fields(Archive& a);
};

// All that the desktop knows of the game's reminders.
struct AlarmBook
{
    // Nothing until the player has answered.
    std::optional<bool> IsAllowed;
    // At most one a slot, the earliest first.
    std::vector<Alarm> Pending;
    std::optional<Alarm> Shown;
    std::string ClickedId;

    // Without an alarm the slot is emptied.
    void Put(int slot, const std::optional<Alarm>& alarm);
    void DropDue(int64_t now);
    // Of all that are due only the newest is shown, in place of an older one.
    void ShowDue(int64_t now);
    // False when no such reminder is shown.
    bool Click(const std::string& id);

    bool operator==(const AlarmBook&) const = default;
    void Fields(Archive& a);
};

// A lock on a file, between threads and processes. Programs that are started meanwhile do not inherit it.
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

// The book as a file in the player's folder, which the game shares with the program that reminds while it is closed.
class AlarmStore
{
public:
    static constexpr const char* FileName = "reminders.json";

    explicit AlarmStore(std::filesystem::path folder) : _folder(std::move(folder)) {}

    // A damaged file is an empty book.
    AlarmBook Read() const;
    // Answers the book as it is afterwards; it is written only when it differs.
    AlarmBook Change(const std::function<void(AlarmBook&)>& change) const;

    // The running game holds a lock on this file. It is not that of the folder: a look at it keeps nobody from
    // starting.
    std::filesystem::path GameLockFile() const { return _folder / "reminders.game"; }
    bool IsGameRunning() const { return AlarmFileLock(GameLockFile(), false).IsHeldByAnother(); }

private:
    const std::filesystem::path _folder;
};
