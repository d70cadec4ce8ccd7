#pragma once

#include "base/geometry/Geometry.h"
#include "game/rewards/moneybox/MoneyBoxInfo.h"

#include <string>

// One picture of the puffer fish. Its position on the canvas is measured from the lower left corner.
struct MoneyBoxPigLayer
{
    const char* Sprite = "";
    Vec2 Position;
    Vec2 Size;
};

struct MoneyBoxPigLayers
{
    MoneyBoxPigLayer Pig;
    // On its head.
    MoneyBoxPigLayer Decoration;
    // Around its stand.
    MoneyBoxPigLayer StandDecoration;
};

// The pictures of the tiers. A tier that the game does not know looks like the first.
namespace MoneyBoxSpritesConfig
{
constexpr Vec2 CanvasSize{700, 700};
constexpr MoneyBoxPigLayer Stand{"moneybox/stand", {30, 0}, {640, 144}};
const MoneyBoxPigLayers& GetPigLayers(const std::string& id);
}

namespace MoneyBoxTiersNameConfig
{
// The key of the tier's name; that of the first for an unknown tier.
const char* GetTierNameKey(const std::string& id);
bool Has(const std::string& id);
}

struct MoneyBoxImagesViewSettings
{
    bool IsDecorationEnabled = true;
    bool IsParticleEnabled = false;
    int CoinsStackCount = 0;
};

struct MoneyBoxTextViewSettings
{
    const char* DefaultInformationTextKey = "";
    const char* NoTimerInformationTextKey = "";
    // Null if the text is the same when the box is sold for videos.
    const char* RewardedInformationTextKey = nullptr;
};

struct MoneyBoxButtonViewSettings
{
    bool HasDiscount = false;
    const char* DiscountLocalizationKey = "MoneyBox.Profit.Label.Colored";
};

// How the dialog and the shop show the box in one of its states.
struct MoneyBoxViewState
{
    MoneyBoxImagesViewSettings ImagesViewSettings;
    MoneyBoxTextViewSettings TextViewSettings;
    MoneyBoxButtonViewSettings ButtonViewSettings;
};

namespace MoneyBoxViewStatesConfig
{
const MoneyBoxViewState& GetViewStates(MoneyBoxState state);
}
