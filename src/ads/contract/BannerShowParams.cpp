#include "ads/contract/BannerShowParams.h"

#include <cmath>

bool BannerExtraShowParams::HasColor(::Color color)
{
    return !std::isnan(color.R) && !std::isnan(color.G) && !std::isnan(color.B) && !std::isnan(color.A);
}

bool BannerShowParams::IsCompatible(const BannerShowParams& other) const
{
    return Location == other.Location && IsAdaptive == other.IsAdaptive && UseCoordinates == other.UseCoordinates &&
           Position.X == other.Position.X && Position.Y == other.Position.Y;
}
