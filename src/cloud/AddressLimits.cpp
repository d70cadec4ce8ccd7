#include "cloud/AddressLimits.h"

#include "cloud/Answers.h"

namespace Cloud
{
namespace
{
constexpr size_t RequestsAMinute = 6000;
constexpr size_t AccountRequestsAMinute = 20;
// Of documents that others hear whole. However small, a write makes all of them ask anew.
constexpr size_t SharedBytesAMinute = 10 * MaxCloudBytes;
constexpr size_t LeastSharedBytes = SharedBytesAMinute / 300;
constexpr size_t BytesAMinute = 100 * MaxCloudBytes;
constexpr size_t ReportsAMinute = 10'000;
// A tenth of what one connection can do.
constexpr size_t WorkTicksAMinute = 6 * TimeSpan::TicksPerSecond;
constexpr size_t CreationsADay = 200;
// A tenth of the place for reports, where new ones push out the oldest. It is also full when they are many.
constexpr size_t ReportBytesADay = 100 * MaxCloudBytes;
constexpr size_t LeastReportBytes = 1024;
constexpr int WrongGuessesInARow = 5;

// A clock that was set back must not lock anybody out for longer.
bool IsWithin(DateTime now, DateTime start, TimeSpan length)
{
    return now >= start && now - start < length;
}

[[noreturn]] void RefuseTooMuch()
{
    Refuse(CloudErrorCode::TooMany, "This address has asked for too much in this minute.");
}
}

size_t& AddressLimits::Count::At(DateTime now)
{
    if (!IsWithin(now, Start, Length))
        *this = {Length, now};
    return Value;
}

bool AddressLimits::MayConnect(const std::string& address, DateTime now)
{
    const std::lock_guard lock(_mutex);
    return ++_counts[address].Requests.At(now) <= RequestsAMinute;
}

void AddressLimits::CountRequest(const std::string& address, bool isForAccount, size_t bytes, DateTime now)
{
    const std::lock_guard lock(_mutex);
    Counts& counts = _counts[address];
    if (++counts.Requests.At(now) > RequestsAMinute || (counts.Bytes.At(now) += bytes) > BytesAMinute ||
        (isForAccount && ++counts.Accounts.At(now) > AccountRequestsAMinute) ||
        counts.WorkTicks.At(now) > WorkTicksAMinute)
        RefuseTooMuch();
}

void AddressLimits::CountBytes(const std::string& address, size_t bytes, DateTime now)
{
    const std::lock_guard lock(_mutex);
    _counts[address].Bytes.At(now) += bytes;
}

void AddressLimits::CountSharedWrite(const std::string& address, size_t bytes, DateTime now)
{
    const std::lock_guard lock(_mutex);
    if ((_counts[address].SharedBytes.At(now) += std::max(bytes, LeastSharedBytes)) > SharedBytesAMinute)
        RefuseTooMuch();
}

void AddressLimits::CountReports(const std::string& address, size_t count, size_t bytes, DateTime now)
{
    const std::lock_guard lock(_mutex);
    Counts& counts = _counts[address];
    if ((counts.Reports.At(now) += count) > ReportsAMinute ||
        (counts.ReportBytes.At(now) += std::max(bytes, count * LeastReportBytes)) > ReportBytesADay)
        Refuse(CloudErrorCode::TooMany, "This address has reported too much.");
}

void AddressLimits::CountWork(const std::string& address, DateTime start, DateTime now)
{
    const std::lock_guard lock(_mutex);
    // The clock may have been set back.
    _counts[address].WorkTicks.At(now) += size_t(std::max<int64_t>(0, (now - start).Ticks));
}

void AddressLimits::CheckWork(const std::string& address, DateTime now)
{
    const std::lock_guard lock(_mutex);
    if (_counts[address].WorkTicks.At(now) > WorkTicksAMinute)
        RefuseTooMuch();
}

bool AddressLimits::MayCreate(const std::string& address, DateTime now)
{
    const std::lock_guard lock(_mutex);
    return _counts[address].Creations.At(now) < CreationsADay;
}

void AddressLimits::CountCreations(const std::string& address, size_t count, DateTime now)
{
    const std::lock_guard lock(_mutex);
    _counts[address].Creations.At(now) += count;
}

void AddressLimits::CheckGuesses(const std::string& address, const std::string& name, DateTime now)
{
    const std::lock_guard lock(_mutex);
    const auto guesses = _guesses.find({address, name});
    if (guesses != _guesses.end() && guesses->second.Wrong >= WrongGuessesInARow &&
        IsWithin(now, guesses->second.Last, TimeSpan::FromMinutes(1)))
        Refuse(CloudErrorCode::TooMany, "Please try again in a minute.");
}

void AddressLimits::CountGuess(const std::string& address, const std::string& name, bool isRight, DateTime now)
{
    const std::lock_guard lock(_mutex);
    Guesses& guesses = _guesses[{address, name}];
    guesses = {isRight ? 0 : guesses.Wrong + 1, now};
}

void AddressLimits::ForgetOld(DateTime now)
{
    const std::lock_guard lock(_mutex);
    std::erase_if(_guesses, [&](auto& one) { return !IsWithin(now, one.second.Last, TimeSpan::FromDays(1)); });
    // Others may have counted since the time was asked: that is no clock set back.
    const auto isOver = [&](const Count& count) { return !count.Value || now - count.Start >= count.Length; };
    std::erase_if(
        _counts,
        [&](const auto& one)
        {
            const auto& [requests, accounts, sharedBytes, bytes, reports, reportBytes, workTicks, creations] =
                one.second;
            return isOver(requests) && isOver(accounts) && isOver(sharedBytes) && isOver(bytes) && isOver(reports) &&
                   isOver(reportBytes) && isOver(workTicks) && isOver(creations);
        });
}
}
