#include "game/analytics/conversion/ConversionHandlerAppsflyer.h"

#include "base/json/Json.h"
#include "base/log/Dbg.h"
#include "base/text/Letters.h"

namespace
{
constexpr std::string_view AppsFlyerConversionTag = "[AppsFlyerConversion]";
constexpr const char* AttributionOwner = "appsflyer";

// Removes each "is_first_launch" flag, including its comma and the following whitespace.
std::string WithoutFirstLaunch(std::string_view data)
{
    constexpr std::string_view name = R"("is_first_launch":)";
    const auto skipBlanks = [](std::string_view& text)
    { text.remove_prefix(std::min(text.find_first_not_of(" \t\r\n"), text.size())); };
    const auto skip = [](std::string_view& text, std::string_view word)
    {
        const bool isThere = text.starts_with(word);
        text.remove_prefix(isThere ? word.size() : 0);
        return isThere;
    };
    std::string result;
    for (size_t place; (place = data.find(name)) != data.npos;)
    {
        std::string_view rest = data.substr(place + name.size());
        skipBlanks(rest);
        const bool isFlag = skip(rest, "true") || skip(rest, "false");
        skip(rest, ",");
        skipBlanks(rest);
        result += data.substr(0, isFlag ? place : place + name.size());
        data = isFlag ? rest : data.substr(place + name.size());
    }
    return result.append(data);
}

// Returns null if the text is not JSON.
Json ParseConversionText(const std::string& data)
{
    try
    {
        return Json::Parse(data);
    }
    catch (const FormatError&)
    {
        return {};
    }
}

std::string ConversionValue(const Json& data, std::string_view name)
{
    const Json* value = data.Find(name);
    return value ? AnalyticsValue::FromJson(*value).Text() : "";
}
}

ConversionHandlerAppsflyer::ConversionHandlerAppsflyer(
    ConversionDataSetter& setter, const ConversionDataProviderParams& params)
    : _conversionDataSetter(setter),
      _params(params),
      _cachedConversionData(params.ConversionDataInfoStorage.AfConversionData())
{
}

void ConversionHandlerAppsflyer::OnConversionDataSuccess(const std::string& data)
{
    Dbg::Log(AppsFlyerConversionTag, "onConversionDataSuccess", data);
    try
    {
        HandleAfConversionDataSuccess(data);
    }
    catch (const std::exception& error)
    {
        if (_params.ExceptionFunc)
            _params.ExceptionFunc(data, error);
        SetUnknownWithoutData();
    }
}

void ConversionHandlerAppsflyer::OnConversionDataFailure(const std::string& error)
{
    _params.LoggerFunc("appsflyer: ConversionDataFailure callback: " + error);
}

void ConversionHandlerAppsflyer::HandleAfConversionDataSuccess(const std::string& data)
{
    if (data.empty())
        return SetUnknownWithoutData();
    if (!_cachedConversionData.empty() && CheckCachedIgnoreFirstLaunch(data))
        return CacheSavedMediaSourceParams();
    _cachedConversionData = data;
    _params.ConversionDataInfoStorage.SetAfConversionData(data);
    SetProperties(ParseConversionText(data));
}

bool ConversionHandlerAppsflyer::CheckCachedIgnoreFirstLaunch(const std::string& data) const
{
    return WithoutFirstLaunch(data) == WithoutFirstLaunch(_cachedConversionData);
}

void ConversionHandlerAppsflyer::CacheSavedMediaSourceParams()
{
    _conversionDataSetter.CacheMediaSourceSetParams(
        {AttributionOwner, _cachedConversionData, _params.ConversionDataInfoStorage.AfMediaSource(), true});
}

// Data that is not a JSON object has no members, so its source is unknown.
void ConversionHandlerAppsflyer::SetProperties(const Json& data)
{
    if (data.Find("campaign"))
        _conversionDataSetter.SetCampaign({AttributionOwner, ConversionValue(data, "campaign"), true});
    if (data.Find("agency"))
        _conversionDataSetter.SetAgency({AttributionOwner, ConversionValue(data, "agency"), true});
    if (EqualIgnoringCase(ConversionValue(data, "af_status"), IConversionDataProvider::ValidOrganicName))
        return SetMediaSource(IConversionDataProvider::ValidOrganicName);
    const std::string source = ConversionValue(data, "media_source");
    SetMediaSource(source.empty() ? MediaSourceSetParameters::Unknown : source);
}

void ConversionHandlerAppsflyer::SetMediaSource(const std::string& source)
{
    _params.ConversionDataInfoStorage.SetAfMediaSource(source);
    _conversionDataSetter.SetMediaSource({AttributionOwner, _cachedConversionData, source, true});
}

void ConversionHandlerAppsflyer::SetUnknownWithoutData()
{
    if (_cachedConversionData.empty())
        SetMediaSource(MediaSourceSetParameters::Unknown);
}
