#pragma once

#include "base/enums/Enum.h"
#include "base/geometry/Color.h"

#include <limits>
#include <optional>

// Where on the screen a banner hangs.
ENUM(
    BannerLocation, TopLeft = 0, TopCenter = 1, TopRight = 2, Centered = 3, CenterLeft = 4, CenterRight = 5,
    BottomLeft = 6, BottomCenter = 7, BottomRight = 8, None = -1000)

// What can change while a banner stands. Not-a-number means "not set".
struct BannerExtraShowParams
{
    static constexpr float NotSet = std::numeric_limits<float>::quiet_NaN();
    static constexpr ::Color NoColor{NotSet, NotSet, NotSet, NotSet};

    static bool HasColor(::Color color);

    float Width = NotSet;
    ::Color Color = NoColor;
};

// Where and how a banner is shown. As it stands it is the default: adaptive, at the bottom in the middle.
struct BannerShowParams
{
    static constexpr float Nowhere = -std::numeric_limits<float>::infinity();

    // Whether a banner that was made with these parameters can serve the others, too.
    bool IsCompatible(const BannerShowParams& other) const;

    BannerLocation Location = BannerLocation::BottomCenter;
    bool IsAdaptive = true;
    std::optional<BannerExtraShowParams> extraShowParams;
    // Takes the position in place of the location.
    bool UseCoordinates = false;
    Vec2 Position{Nowhere, Nowhere};
};
