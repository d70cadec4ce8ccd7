#include "base/dates/DateText.h"
#include "base/dates/DateTimeExtension.h"
#include "base/errors/Errors.h"
#include "base/json/Records.h"
#include "base/text/Format.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

namespace
{
const FixedTimeZone TwoHoursAhead(TimeSpan::FromHours(2));

// Gives the device another time zone for as long as it lives.
struct ZoneOfDevice
{
    explicit ZoneOfDevice(const char* name)
    {
        setenv("TZ", name, 1);
        tzset();
    }
    ~ZoneOfDevice()
    {
        unsetenv("TZ");
        tzset();
    }
};
}

TEST(DateTime, Calendar)
{
    const DateTime date(2024, 2, 29, 14, 5, 30);
    EXPECT_EQ(date.Ticks(), 638448123300000000);
    EXPECT_EQ(date.DayOfWeek(), DayOfWeek::Thursday);
    EXPECT_EQ(date.AddMonths(12), DateTime(2025, 2, 28, 14, 5, 30));
    EXPECT_EQ(date.AddMonths(-14), DateTime(2022, 12, 29, 14, 5, 30));
    EXPECT_EQ(DateTime(2024, 1, 31).AddMonths(1), DateTime(2024, 2, 29));
    EXPECT_EQ((date - DateTime()).Days(), 738944);
    EXPECT_EQ(DateTime::Max().Year(), 9999);

    EXPECT_THROW(DateTime(2023, 2, 29), RangeError);
    EXPECT_THROW(DateTime(2023, 1, 1, 24), RangeError);
    EXPECT_THROW(DateTime().AddDays(-1), RangeError);
    EXPECT_THROW(DateTime::Max().AddMonths(1), RangeError);
}

TEST(DateTime, SavedNumberKeepsTheKind)
{
    const DateTime noon(2024, 1, 1, 12);
    const int64_t ticks = noon.Ticks();
    EXPECT_EQ(noon.ToBinary(TwoHoursAhead), ticks);
    EXPECT_EQ(noon.WithKind(DateKind::Utc).ToBinary(TwoHoursAhead), ticks | int64_t(1) << 62);
    EXPECT_EQ(
        noon.WithKind(DateKind::Local).ToBinary(TwoHoursAhead),
        int64_t(uint64_t(ticks - 2 * TimeSpan::TicksPerHour) | uint64_t(1) << 63));
    for (const DateTime date : {DateTime(), noon, DateTime::Max()})
        for (const DateKind kind : {DateKind::None, DateKind::Utc, DateKind::Local})
        {
            const DateTime read = DateTime::FromBinary(date.WithKind(kind).ToBinary(TwoHoursAhead), TwoHoursAhead);
            EXPECT_EQ(read, date);
            EXPECT_EQ(read.Kind(), kind);
        }
}

TEST(DateTime, Texts)
{
    const DateTime date = DateTime(2024, 2, 10, 14, 5, 30) + TimeSpan::FromMilliseconds(750);
    EXPECT_EQ(ToIsoText(date, TwoHoursAhead), "2024-02-10T14:05:30.75");
    EXPECT_EQ(ToIsoText(date.WithKind(DateKind::Utc), TwoHoursAhead), "2024-02-10T14:05:30.75Z");
    EXPECT_EQ(ToIsoText(date.Date().WithKind(DateKind::Local), TwoHoursAhead), "2024-02-10T00:00:00+02:00");
    EXPECT_EQ(
        Format("{0:dd-MM-yyyy} {0:yyyy-MM} {0:h:mm:ss.fff} {1}", date, date.TimeOfDay()),
        "10-02-2024 2024-02 2:05:30.750 14:05:30.7500000");

    const std::pair<const char*, DateTime> cases[] = {
        {"2024-02-10", DateTime(2024, 2, 10)},
        {"2024-02-10T14:05:30.7500000Z", date},
        {"2024-02-10 14:05", DateTime(2024, 2, 10, 14, 5)},
        {"2024-02-10T23:00:00-01:00", DateTime(2024, 2, 11, 2)},
        // "Never" and "for ever", written in another time zone.
        {"0001-01-01T00:00:00+05:00", DateTime()},
        {"9999-12-31T23:59:59.9999999-05:00", DateTime::Max()},
    };
    for (const auto& [text, expected] : cases)
        EXPECT_EQ(ParseIsoText(text, TwoHoursAhead), expected) << text;
    for (const char* text :
         {"", "2024-2-10", "2024-02-30", "2024-02-10T", "2024-02-10T14:05:30X", "2024-02-10T14:05+Z", "10.02.2024"})
        EXPECT_FALSE(ParseIsoText(text, TwoHoursAhead)) << text;
}

TEST(DateTime, NightsOfAClockChange)
{
    const ZoneOfDevice berlin("CET-1CEST,M3.5.0,M10.5.0/3");
    const DeviceTimeZone zone;
    const std::pair<DateTime, int> cases[] = {
        {DateTime(2024, 1, 1), 1},          {DateTime(2024, 7, 1), 2},
        {DateTime(2024, 3, 31, 1, 59), 1},  {DateTime(2024, 3, 31, 2, 30), 1}, // never
        {DateTime(2024, 3, 31, 3, 0), 2},   {DateTime(2024, 10, 27, 1, 59), 2},
        {DateTime(2024, 10, 27, 2, 30), 1}, // twice
        {DateTime(2024, 10, 27, 3, 0), 1},
    };
    for (const auto& [local, hours] : cases)
        EXPECT_EQ(zone.OffsetOfLocal(local).TotalHours(), hours) << FormatValue(local, "");

    DateTime date(2024, 7, 1, 12, 0, 0, DateKind::Local);
    EXPECT_EQ(WriteRecord(date), "\"2024-07-01T12:00:00+02:00\"");
    EXPECT_EQ(ReadRecord<DateTime>("\"2024-07-01T10:00:00+00:00\""), date);
    EXPECT_THROW(ReadRecord<DateTime>("\"yesterday\""), FormatError);
}

TEST(DateTimeExtension, WeeksAndMonths)
{
    using namespace DateTimeExtension;
    const DateTime sunday(2024, 3, 17, 10);
    EXPECT_EQ(GetDayOfWeekId(DayOfWeek::Sunday), 6);
    EXPECT_EQ(GetDayOfWeekId(DayOfWeek::Monday), 0);
    EXPECT_EQ(CropToWeek(sunday), DateTime(2024, 3, 11));
    EXPECT_EQ(CropToWeek(DateTime(2024, 3, 11, 5)), DateTime(2024, 3, 11));
    EXPECT_EQ(CropToWeek(DateTime()), DateTime());
    EXPECT_EQ(CropToMonth(sunday), DateTime(2024, 2, 29));
    EXPECT_EQ(CropToMonth(DateTime(2023, 3, 1)), DateTime(2023, 2, 28));
    EXPECT_EQ(
        GetLastDayOfMonth(DateTime(2024, 2, 10, 14, 5, 30) + TimeSpan::FromMilliseconds(750)),
        DateTime(2024, 2, 29, 14, 5, 30));
    EXPECT_EQ(StartOfWeek(sunday, DayOfWeek::Sunday), DateTime(2024, 3, 17));
    EXPECT_EQ(StartOfWeek(sunday, DayOfWeek::Wednesday), DateTime(2024, 3, 13));
    EXPECT_FALSE(IsSameDay(DateTime(2024, 3, 17, 23, 59), DateTime(2024, 3, 18, 0, 1)));
    EXPECT_FALSE(IsSameMonth(sunday, sunday.AddMonths(12)));
}

TEST(DateTimeExtension, CountsWeekdays)
{
    const DateTime monday(2024, 3, 11, 10);
    const std::pair<DateTime, int> cases[] = {
        {DateTime(2024, 3, 11, 20), 0}, {DateTime(2024, 3, 17, 10), 0}, {DateTime(2024, 3, 18, 9), 1},
        {DateTime(2024, 3, 18, 10), 1}, {DateTime(2024, 3, 12, 9), 0},  {DateTime(2024, 3, 12, 10), 0},
    };
    for (const auto& [end, count] : cases)
        EXPECT_EQ(DateTimeExtension::CountDaysTo(monday, end, DayOfWeek::Monday), count) << FormatValue(end, "");
}
