#pragma once

#include "base/dates/DateTimeExtension.h"
#include "kit/time/MyDtTime.h"

// The difference between another clock and that of the game.
class IDateTimeProvider
{
public:
    virtual ~IDateTimeProvider() = default;
    virtual TimeSpan GetOffset() const = 0;
};

class DefaultDateTimeProvider : public IDateTimeProvider
{
public:
    TimeSpan GetOffset() const override { return {}; }
};

// Goes back by whole days to the latest given weekday, which may be today.
class DayOfWeekOffsetDateTimeProvider : public IDateTimeProvider
{
public:
    DayOfWeekOffsetDateTimeProvider(DayOfWeek day, const MyDtTime& time)
    {
        const DateTime today = time.Now().Date();
        _offset = DateTimeExtension::StartOfWeek(today, day) - today;
    }

    TimeSpan GetOffset() const override { return _offset; }

private:
    TimeSpan _offset;
};
