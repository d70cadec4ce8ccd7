#include "ads/mediation/MaxSdkCommands.h"

#include "ads/mediation/MaxMappers.h"

#include <cmath>

void MaxAdUnit::SetLocalExtraData(ExtraDataPayload data) const
{
    Sdk.SetAdLocalExtraParameter(Format, Id, data.Key, data.Value);
}

void MaxAdUnit::CreateBanner(BannerCreatePayload payload) const
{
    const BannerShowParams& params = payload.ShowParams;
    SetExtraData({"adaptive_banner", params.IsAdaptive ? "true" : "false"});
    if (params.UseCoordinates)
        Sdk.CreateBanner(Id, params.Position.X, params.Position.Y);
    else
        Sdk.CreateBanner(Id, MaxBannerPositionMapper::ToMaxOld(params.Location));
    SetPlacement(payload.Placement);
}

void MaxAdUnit::ShowBanner(BannerShowPayload payload) const
{
    SetBackgroundColor(payload.Color);
    SetWidth(payload.Width);
    SetPlacement(payload.Placement);
    if (!payload.CustomData.empty())
        SetCustomData({payload.CustomData});
    Sdk.ShowBanner(Id);
}

void MaxAdUnit::SetWidth(float width) const
{
    if (!std::isnan(width))
        Sdk.SetBannerWidth(Id, width);
}

void MaxAdUnit::SetBackgroundColor(Color color) const
{
    if (BannerExtraShowParams::HasColor(color))
        Sdk.SetBannerBackgroundColor(Id, color);
}
