#pragma once

#include "base/enums/Enum.h"
#include "base/geometry/Color.h"

#include <limits>
#include <optional>

// The place of a banner on the screen.
ENUM(
    BannerLocation, TopLeft = 0, TopCenter = 1, TopRight = 2, Centered = 3, CenterLeft = 4, CenterRight = 5,
    BottomLeft = 6, BottomCenter = 7, BottomRight = 8, None = -1000)

// What can change while a banner is on the screen. NaN means "not set".
struct BannerExtraShowParams
{
    static constexpr float NotSet = std::numeric_limits<float>::quiet_NaN();
    static constexpr ::Color NoColor{NotSet, NotSet, NotSet, NotSet};

    static bool HasColor(::Color color);

    float Width = NotSet;
    ::Color Color = NoColor;
};

// Where and how a banner is shown. By default it adapts its size and sits at the bottom centre.
struct BannerShowParams
{
    static constexpr float Nowhere = -std::numeric_limits<float>::infinity();

    // Whether a banner created with these parameters can also be shown with the other ones.
    bool IsCompatible(const BannerShowParams& other) const;

    BannerLocation Location = BannerLocation::BottomCenter;
    bool IsAdaptive = true;
    std::optional<BannerExtraShowParams> extraShowParams;
    // If true, Position is used instead of Location.
    bool UseCoordinates = false;
    Vec2 Position{Nowhere, Nowhere};
};
