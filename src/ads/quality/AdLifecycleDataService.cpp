#include "ads/quality/AdLifecycleDataService.h"

#include "ads/quality/AdFormatMapper.h"
#include "base/json/Records.h"
#include "engine/preferences/Preferences.h"

namespace
{
// A payload writes its format and status by name, but the stored record has them as numbers.
template <class Payload>
void SetEnumerationNumbers(Json& record, std::string_view name, const std::optional<Payload>& payload)
{
    if (!payload)
        return;
    Json stored = record.At(name);
    stored.Set("AdType", int(payload->AdType));
    if constexpr (requires { payload->Status; })
        stored.Set("Status", int(payload->Status));
    record.Set(name, std::move(stored));
}
}

std::string PrefsAdLifecycleDataService::Key(AdFormat format)
{
    return "_aqs_" + AdFormatMapper::ToString(format) + "_report";
}

std::optional<AdLifecycleDataModel> PrefsAdLifecycleDataService::GetReport(AdFormat format)
{
    const std::string text = _preferences.GetString(Key(format));
    return text.empty() ? std::nullopt : ReadRecord<std::optional<AdLifecycleDataModel>>(text);
}

void PrefsAdLifecycleDataService::SaveReport(AdFormat format, const AdLifecycleDataModel& model)
{
    Json record = Json::Parse(WriteRecord(model));
    SetEnumerationNumbers(record, "requested", model.Requested);
    SetEnumerationNumbers(record, "loaded", model.Loaded);
    SetEnumerationNumbers(record, "started", model.Started);
    SetEnumerationNumbers(record, "revenue", model.RevenuePaid);
    SetEnumerationNumbers(record, "finished", model.Finished);
    _preferences.SetString(Key(format), record.Write());
}

void PrefsAdLifecycleDataService::DeleteReport(AdFormat format)
{
    _preferences.DeleteKey(Key(format));
}

std::optional<AdLifecycleDataModel> SafeAdLifecycleDataService::GetReport(AdFormat format)
{
    try
    {
        return _inner->GetReport(format);
    }
    catch (const std::exception&)
    {
        DeleteReport(format);
        return std::nullopt;
    }
}

void SafeAdLifecycleDataService::SaveReport(AdFormat format, const AdLifecycleDataModel& model)
{
    try
    {
        _inner->SaveReport(format, model);
    }
    catch (const std::exception&)
    {
        DeleteReport(format);
    }
}

void SafeAdLifecycleDataService::DeleteReport(AdFormat format)
{
    try
    {
        _inner->DeleteReport(format);
    }
    catch (const std::exception&)
    {
        // The record stays until the next start finds it again.
    }
}
