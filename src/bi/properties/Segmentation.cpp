#include "bi/properties/Segmentation.h"

#include "base/json/Archive.h"
#include "bi/BiEvents.h"

#include <algorithm>

namespace Bi
{
Json SegmentBiModel::ToJson() const
{
    Json segment = Json::Object();
    segment.Set("rule_name", RuleName);
    segment.Set("analytics_key", AnalyticsKey);
    segment.Set("was_applied", WasApplied);
    return segment;
}

SegmentBiModel SegmentModel::ToBiModel() const
{
    const auto key = Meta.find("analytics_key");
    return {RuleName, key == Meta.end() ? "" : key->second, WasApplied};
}

void SegmentModel::Fields(Archive& a)
{
    OrderedMap<std::string, std::string> meta;
    for (const auto& [key, value] : Meta)
        meta.Add(key, value);
    a("rule_name", RuleName);
    a("was_applied", WasApplied);
    a("rule_meta", meta);
    if (a.IsReading())
        Meta = {meta.begin(), meta.end()};
}

Json ActiveSegmentsProperty::Value()
{
    if (!_service)
        return _list;
    if (std::vector<SegmentModel> segments = _service->GetSegments(); segments != _lastSegments)
    {
        _lastSegments = std::move(segments);
        _list = Json::Array();
        for (const SegmentModel& segment : _lastSegments)
            _list.Add(segment.ToBiModel().ToJson());
    }
    return _list;
}

void SegmentationFetchTrigger::HandleReceiveEvent(const std::string& eventName, const std::string&)
{
    std::vector<std::string> triggers = _service.GetFetchTriggerEvents();
    triggers.insert(triggers.end(), {BiEvents::ProgressRestoredEvent, BiEvents::IapPurchaseCompletedEvent});
    if (std::ranges::find(triggers, eventName) != triggers.end())
        _service.Fetch(false, {});
}
}
