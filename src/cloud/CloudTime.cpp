#include "cloud/CloudTime.h"

#include "base/dates/DateText.h"
#include "base/json/Archive.h"
#include "base/text/Format.h"

CloudTime::CloudTime(DateTime date)
{
    // The saved form of a local date holds its UTC time below the two bits of the kind.
    constexpr int64_t ticksMask = (int64_t(1) << 62) - 1;
    const bool isLocal = date.Kind() == DateKind::Local && date != DateTime();
    const int64_t ticks = isLocal ? date.ToBinary(DeviceTimeZone()) & ticksMask : date.Ticks();
    Utc = DateTime::FromTicks(ticks > DateTime::Max().Ticks() ? date.Ticks() : ticks, DateKind::Utc);
}

DateTime CloudTime::Local() const
{
    return Utc == DateTime() ? DateTime() : Utc.ToLocal(DeviceTimeZone());
}

std::string CloudTime::Text() const
{
    return Format("{0:yyyy-MM-dd}T{0:HH:mm:ss}.{1:d7}Z", Utc, int(Utc.Ticks() % TimeSpan::TicksPerSecond));
}

void ArchiveValue(Archive& archive, CloudTime& time)
{
    std::string text = archive.IsReading() ? "" : time.Text();
    archive.Value(text);
    if (!archive.IsReading())
        return;
    const auto date = archive.IsNull() ? DateTime() : ParseIsoText(text, DeviceTimeZone());
    if (!date || (!archive.IsNull() && !text.ends_with('Z')))
        archive.FailExpecting("a time in UTC");
    time = *date;
}
