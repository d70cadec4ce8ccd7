#include "cloud/AddressLimits.h"

#include "cloud/Answers.h"

namespace Cloud
{
namespace
{
struct Limit
{
    TimeSpan Time;
    size_t Most;
};

Limit LimitOf(Allowance what)
{
    const TimeSpan minute = TimeSpan::FromMinutes(1);
    const TimeSpan day = TimeSpan::FromDays(1);
    switch (what)
    {
    case Allowance::Requests:
        return {minute, 6000};
    case Allowance::SignIns:
        return {minute, 20};
    case Allowance::Bytes:
        return {minute, 100 * MaxCloudBytes};
    case Allowance::SharedBytes:
        return {minute, 10 * MaxCloudBytes};
    case Allowance::WorkTicks:
        // A tenth of the working time of one connection.
        return {minute, 6 * TimeSpan::TicksPerSecond};
    case Allowance::Reports:
        return {minute, 10'000};
    case Allowance::ReportBytes:
        // A tenth of the space for reports.
        return {day, 100 * MaxCloudBytes};
    case Allowance::Creations:
        break;
    }
    return {day, 200};
}

constexpr int WrongGuessesInARow = 5;

// A clock that was set back must not lock anybody out for longer.
bool IsWithin(DateTime now, DateTime start, TimeSpan length)
{
    return now >= start && now - start < length;
}
}

size_t& AddressLimits::Taken(const std::string& address, Allowance what, DateTime now)
{
    Count& count = _counts[address][size_t(what)];
    if (!IsWithin(now, count.Start, LimitOf(what).Time))
        count = {now};
    return count.Value;
}

bool AddressLimits::Take(const std::string& address, Allowance what, size_t amount, DateTime now)
{
    if (address.empty())
        return true;
    const std::lock_guard lock(_mutex);
    return (Taken(address, what, now) += amount) <= LimitOf(what).Most * _times;
}

void AddressLimits::TakeOrRefuse(const std::string& address, Allowance what, size_t amount, DateTime now)
{
    if (!Take(address, what, amount, now))
        Refuse(CloudErrorCode::TooMany, "This address has asked for too much lately.");
}

bool AddressLimits::IsAnyLeft(const std::string& address, Allowance what, DateTime now)
{
    if (address.empty())
        return true;
    const std::lock_guard lock(_mutex);
    return Taken(address, what, now) < LimitOf(what).Most * _times;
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
    std::erase_if(
        _counts,
        [&](const auto& one)
        {
            for (size_t i = 0; i < one.second.size(); ++i)
                // Another thread may have begun a count after "now" was read; this does not mean that the clock was set
                // back.
                if (one.second[i].Value > 0 && now - one.second[i].Start < LimitOf(Allowance(i)).Time)
                    return false;
            return true;
        });
}
}
