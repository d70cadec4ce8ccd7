#pragma once

#include "ads/contract/MediationContract.h"
#include "services/ads/MediationSdk.h"

// One ad unit of the mediation service, with everything that the service can do for it.
struct MaxAdUnit
{
    IMediationSdk& Sdk;
    MediationFormat Format;
    std::string Id;

    void Load(LoadPayload) const { Sdk.LoadAd(Format, Id); }
    void Show(ShowPayload payload) const { Sdk.ShowAd(Format, Id, payload.Placement, payload.CustomData); }
    void SetExtraData(ExtraDataPayload data) const { Sdk.SetAdExtraParameter(Format, Id, data.Key, data.Value); }
    void SetLocalExtraData(ExtraDataPayload data) const;

    void CreateBanner(BannerCreatePayload payload) const;
    void LoadBanner() const { Sdk.LoadAd(Format, Id); }
    void ShowBanner(BannerShowPayload payload) const;
    void HideBanner() const { Sdk.HideBanner(Id); }
    void DestroyBanner() const { Sdk.DestroyBanner(Id); }
    void SetAutoRefresh(BannerAutoRefreshPayload payload) const { Sdk.SetBannerAutoRefresh(Id, payload.Enabled); }
    void SetPlacement(std::string placement) const { Sdk.SetBannerPlacement(Id, placement); }
    void SetCustomData(BannerCustomDataPayload payload) const { Sdk.SetBannerCustomData(Id, payload.CustomData); }
    // Both do nothing if the value is not set.
    void SetWidth(float width) const;
    void SetBackgroundColor(Color color) const;
};

// Makes one of the calls of MaxAdUnit a command of the ad library. Its task ends when the call returns.
template <auto Call, class... Payload>
class MaxSdkCommand : public ICommandVoid<Payload...>
{
public:
    explicit MaxSdkCommand(MaxAdUnit adUnit) : AdUnit(std::move(adUnit)) {}

    const MaxAdUnit AdUnit;

    Task<> Execute(Payload... payload, CancelToken) override
    {
        (AdUnit.*Call)(std::move(payload)...);
        return Task<>::From();
    }
};

class MaxIsReadyCommand : public IIsReadyCommand
{
public:
    explicit MaxIsReadyCommand(MaxAdUnit adUnit) : _adUnit(std::move(adUnit)) {}

    bool Execute() override { return _adUnit.Sdk.IsAdReady(_adUnit.Format, _adUnit.Id); }

private:
    MaxAdUnit _adUnit;
};

// Interstitials and videos differ only in the format of their unit.
using MaxLoadCommand = MaxSdkCommand<&MaxAdUnit::Load, LoadPayload>;
using MaxShowCommand = MaxSdkCommand<&MaxAdUnit::Show, ShowPayload>;
using MaxSetUnitExtraDataCommand = MaxSdkCommand<&MaxAdUnit::SetExtraData, ExtraDataPayload>;
using MaxSetLocalExtraDataCommand = MaxSdkCommand<&MaxAdUnit::SetLocalExtraData, ExtraDataPayload>;

using MaxInterstitialLoadCommand = MaxLoadCommand;
using MaxInterstitialIsReadyCommand = MaxIsReadyCommand;
using MaxInterstitialShowCommand = MaxShowCommand;
using MaxInterstitialSetExtraDataCommand = MaxSetUnitExtraDataCommand;
using MaxInterstitialSetLocalExtraDataCommand = MaxSetLocalExtraDataCommand;

using MaxRewardedLoadCommand = MaxLoadCommand;
using MaxRewardedIsReadyCommand = MaxIsReadyCommand;
using MaxRewardedShowCommand = MaxShowCommand;
using MaxRewardedSetExtraDataCommand = MaxSetUnitExtraDataCommand;
using MaxRewardedSetLocalExtraDataCommand = MaxSetLocalExtraDataCommand;

using MaxBannerCreateCommand = MaxSdkCommand<&MaxAdUnit::CreateBanner, BannerCreatePayload>;
using MaxBannerLoadCommand = MaxSdkCommand<&MaxAdUnit::LoadBanner>;
using MaxBannerShowCommand = MaxSdkCommand<&MaxAdUnit::ShowBanner, BannerShowPayload>;
using MaxBannerHideCommand = MaxSdkCommand<&MaxAdUnit::HideBanner>;
using MaxBannerDestroyCommand = MaxSdkCommand<&MaxAdUnit::DestroyBanner>;
using MaxBannerSetAutoRefreshCommand = MaxSdkCommand<&MaxAdUnit::SetAutoRefresh, BannerAutoRefreshPayload>;
using MaxBannerSetPlacementCommand = MaxSdkCommand<&MaxAdUnit::SetPlacement, std::string>;
using MaxBannerSetWidthCommand = MaxSdkCommand<&MaxAdUnit::SetWidth, float>;
using MaxBannerSetBackgroundColorCommand = MaxSdkCommand<&MaxAdUnit::SetBackgroundColor, Color>;
using MaxBannerSetCustomDataCommand = MaxSdkCommand<&MaxAdUnit::SetCustomData, BannerCustomDataPayload>;
using MaxBannerSetExtraDataCommand = MaxSetUnitExtraDataCommand;
using MaxBannerSetLocalExtraDataCommand = MaxSetLocalExtraDataCommand;

// Makes a command for the ad unit of a configuration.
template <class Command>
auto MaxCommandFactory(IMediationSdk& sdk, MediationFormat format)
{
    return [&sdk, format](const auto& configuration)
    { return std::make_unique<Command>(MaxAdUnit{sdk, format, configuration.AdUnit()}); };
}
