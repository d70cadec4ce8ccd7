#pragma once

#include "ads/contract/AdRecords.h"
#include "ads/contract/BannerShowParams.h"
#include "ads/kernel/Handlers.h"
#include "ads/kernel/ICommandVoid.h"

// Everything that a binding to a mediation service implements: a command for each action, a handler for each callback.
// All but the first two commands belong to one ad unit.

struct InitializePayload
{
    // If true, only the listed ad units are started.
    bool IsSelective = false;
    std::vector<std::string> AdUnitIds;
};

struct UserIdPayload
{
    std::string UserId;
};

struct ExtraDataPayload
{
    std::string Key;
    std::string Value;
};

using IInitializeCommand = ICommandVoid<InitializePayload>;
using ISetUserIdCommand = ICommandVoid<UserIdPayload>;
using ISetExtraDataCommand = ICommandVoid<ExtraDataPayload>;
using ISetLocalExtraDataCommand = ICommandVoid<ExtraDataPayload>;

// Completes once for each ad that is seen, and once for each new creative of a banner.
using IRevenueHandler = IHandler<AdResult>;
using IClickHandler = IHandler<AdResult>;

// Interstitials and videos.

struct LoadPayload
{
};

struct ShowPayload
{
    std::string Placement;
    std::string CustomData;
};

using ILoadCommand = ICommandVoid<LoadPayload>;
using IShowCommand = ICommandVoid<ShowPayload>;

// Whether the service itself holds an ad right now.
class IIsReadyCommand : public Object
{
public:
    virtual bool Execute() = 0;
};

using IFullscreenLoadSuccessHandler = IHandler<AdResult>;
using IFullscreenLoadFailedHandler = IHandler<AdErrorResult>;
using IFullscreenCreativeIdHandler = IHandler<AdReviewResult>;
using IFullscreenReloadedHandler = IHandler<AdExpiredResult>;
using IFullscreenHiddenHandler = IHandler<AdResult>;
using IFullscreenDisplayFailedHandler = IHandler<AdDisplayFailedResult>;
using IFullscreenRewardHandler = IHandler<AdRewardGrantedResult>;

// Banners.

struct BannerCreatePayload
{
    BannerShowParams ShowParams;
    std::string Placement;
};

// Colour, width and custom data are applied only where they are set.
struct BannerShowPayload
{
    std::string Placement;
    ::Color Color = BannerExtraShowParams::NoColor;
    float Width = BannerExtraShowParams::NotSet;
    std::string CustomData;
};

struct BannerCustomDataPayload
{
    std::string CustomData;
};

struct BannerAutoRefreshPayload
{
    bool Enabled = false;
};

// Creating a banner also starts its first load.
using IBannerCreateCommand = ICommandVoid<BannerCreatePayload>;
using IBannerShowCommand = ICommandVoid<BannerShowPayload>;
using IBannerHideCommand = ICommandVoid<>;
using IBannerDestroyCommand = ICommandVoid<>;
using IBannerLoadCommand = ICommandVoid<>;
using IBannerSetAutoRefreshCommand = ICommandVoid<BannerAutoRefreshPayload>;
using IBannerSetCustomDataCommand = ICommandVoid<BannerCustomDataPayload>;
using IBannerSetBackgroundColorCommand = ICommandVoid<Color>;
using IBannerSetPlacementCommand = ICommandVoid<std::string>;
using IBannerSetWidthCommand = ICommandVoid<float>;

using IBannerLoadSuccessHandler = IHandler<AdResult>;
using IBannerLoadFailedHandler = IHandler<AdErrorResult>;
using IBannerCreativeIdHandler = IHandler<AdReviewResult>;

// Whether the error code means that the service does not know the ad unit.
struct CheckInvalidAdUnitErrorCodeCommand
{
    static bool Execute(std::optional<int> code) { return code == -5603; }
};

// Whether the error code means that the service has no ad for this request.
struct CheckLoadErrorCodeCommand
{
    static bool Execute(std::optional<int> code) { return code == -5001 || code == 204; }
};
