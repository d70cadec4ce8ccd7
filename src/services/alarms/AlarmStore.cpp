#include "services/alarms/AlarmStore.h"

#include "base/dates/TimeZone.h"
#include "base/files/WholeFile.h"
#include "base/json/Records.h"

#include <algorithm>
#include <cerrno>
#include <chrono>
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

namespace
{
// Files of earlier versions lack this member, and their times are in UTC.
constexpr const char* LocalTimes = "isLocal";

// Converts all times from UTC to local time, with the offset of the day on which the file was written.
void MakeLocal(AlarmBook& book, const std::filesystem::path& file)
{
    const auto written = std::chrono::file_clock::to_sys(std::filesystem::last_write_time(file)).time_since_epoch();
    const auto seconds = std::chrono::duration_cast<std::chrono::seconds>(written).count();
    const DateTime planned = DateTime::UnixEpoch() + TimeSpan::FromSeconds(double(seconds));
    const int64_t offset = DeviceTimeZone().OffsetOfUtc(planned).Ticks;
    for (Alarm& alarm : book.Pending)
    {
        alarm.Due += offset;
        alarm.Expires += alarm.Expires == 0 ? 0 : offset;
    }
}
}

void Alarm::Fields(Archive& a)
{
    a("id", Id);
    a("slot", Slot);
    a("due", Due);
    a("expires", Expires);
    a("title", Title);
    a("message", Message);
}

void AlarmBook::Fields(Archive& a)
{
    bool isLocal = true;
    a(LocalTimes, isLocal);
    a("allowed", IsAllowed);
    a("pending", Pending);
    a("shown", Shown);
    a("clicked", ClickedId);
}

void AlarmBook::Put(int slot, const std::optional<Alarm>& alarm)
{
    // Reminders are planned in whole seconds from now, so the same plan has a slightly different time each time.
    const auto isSame = [&](Alarm old)
    {
        if (std::abs(double(old.Due) - double(alarm->Due)) < TimeSpan::TicksPerSecond)
            old.Due = alarm->Due;
        return old == *alarm;
    };
    if (alarm && std::ranges::any_of(Pending, isSame))
        return;
    std::erase_if(Pending, [slot](const Alarm& old) { return old.Slot == slot; });
    if (alarm)
        Pending.insert(std::ranges::upper_bound(Pending, alarm->Due, {}, &Alarm::Due), *alarm);
}

void AlarmBook::DropDue(int64_t now)
{
    std::erase_if(Pending, [now](const Alarm& alarm) { return alarm.Due <= now; });
}

void AlarmBook::ShowDue(int64_t now)
{
    const int64_t today = now - now % TimeSpan::TicksPerDay;
    const bool isMoreToday = std::ranges::any_of(
        Pending, [&](const Alarm& alarm) { return alarm.Due > now && alarm.Due < today + TimeSpan::TicksPerDay; });
    for (const Alarm& alarm : Pending)
        if (IsAllowed == true && alarm.Due <= now && (alarm.Expires == 0 || now <= alarm.Expires) &&
            (alarm.Due >= today || !isMoreToday))
            Shown = alarm;
    DropDue(now);
}

bool AlarmBook::Click(const std::string& id)
{
    if (!Shown || Shown->Id != id)
        return false;
    ClickedId = id;
    Shown.reset();
    return true;
}

AlarmFileLock::AlarmFileLock(const std::filesystem::path& file, bool waits)
    : _handle(open(file.c_str(), O_RDONLY | O_CREAT | O_CLOEXEC, 0600))
{
    int result = 0;
    do
        result = flock(_handle, waits ? LOCK_EX : LOCK_EX | LOCK_NB);
    while (result != 0 && errno == EINTR);
    _isHeldByAnother = result != 0 && errno == EWOULDBLOCK;
}

AlarmFileLock::~AlarmFileLock()
{
    if (_handle >= 0)
        close(_handle);
}

AlarmBook AlarmStore::Read() const
{
    try
    {
        const std::optional<std::string> text = ReadWholeFile(_folder / FileName);
        if (!text)
            return {};
        const Json document = Json::Parse(*text);
        AlarmBook book = ReadRecord<AlarmBook>(document);
        if (!document.Find(LocalTimes))
            MakeLocal(book, _folder / FileName);
        return book;
    }
    catch (const std::exception&)
    {
        return {};
    }
}

AlarmBook AlarmStore::Change(const std::function<void(AlarmBook&)>& change) const
{
    const AlarmFileLock lock(_folder / "reminders.lock");
    const AlarmBook before = Read();
    AlarmBook book = before;
    change(book);
    if (book != before)
        WriteWholeFile(_folder / FileName, WriteRecord(book));
    return book;
}
