#include "game/analytics/conversion/ConversionHandlerPlayInstall.h"

#include "game/analytics/conversion/PlayInstallReferrerConversionDataParser.h"

namespace
{
constexpr const char* ReferrerOwner = "install_referrer";
}

Task<> ConversionHandlerPlayInstall::HandleInstallReferrerAsync()
{
    if (!IsDuplicateTargetMediaSources())
        OnInstallReferrerDataReceived(_cachedReferrer);
    co_return;
}

bool ConversionHandlerPlayInstall::IsDuplicateTargetMediaSources()
{
    const TargetMediaSources table = _params.TargetMediaSourcesGetter();
    return std::exchange(_cachedTargetMediaSources, table) == table;
}

void ConversionHandlerPlayInstall::OnInstallReferrerDataReceived(const std::string& referrer)
{
    if (referrer.empty())
        return _params.LoggerFunc("install_referrer: mediaSourceError: empty referrer");
    const auto [source, campaign] = PlayInstallReferrerConversionDataParser::ParseConversionData(
        referrer, *_cachedTargetMediaSources, _params.ValidOrganicNaming);
    _params.LoggerFunc(
        "install_referrer: parsed: original=" + referrer + ", mediaSource=" + source + ", campaign=" + campaign);
    _conversionDataSetter.SetMediaSource({ReferrerOwner, referrer, source, false});
    _conversionDataSetter.SetCampaign({ReferrerOwner, campaign, false});
}
