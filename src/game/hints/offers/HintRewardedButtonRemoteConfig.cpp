#include "game/hints/offers/HintRewardedButtonRemoteConfig.h"

#include "base/geometry/ColorForms.h"
#include "base/text/Letters.h"

namespace
{
// The names must be in the order of the enumeration, because the index becomes its value.
template <class T>
std::optional<T> FindByButtonName(const std::string& text, std::initializer_list<std::string_view> names)
{
    const auto name = std::ranges::find(names, ToLower(text));
    return name == names.end() ? std::nullopt : std::optional(T(name - names.begin()));
}
}

HintRewardedButtonMainIconType HintRewardedConfig::GetMainIconType() const
{
    return FindByButtonName<HintRewardedButtonMainIconType>(
               MainIconType, {"ad_with_coin_icon", "gift", "coins", "gold_chest", "silver_chest", "hint_1", "hint_2",
                              "hint_3", "hint_4", "ad_gift", "gift_flapper", "hint_flapper"})
        .value_or(HintRewardedButtonMainIconType::Coins);
}

HintRewardedButtonAdIconType HintRewardedConfig::GetAdIconType() const
{
    return FindByButtonName<HintRewardedButtonAdIconType>(AdIconType, {"flapper", "film", "play_button", "rect_play"})
        .value_or(HintRewardedButtonAdIconType::Flapper);
}

HintRewardedButtonRewardType HintRewardedConfig::GetRewardType() const
{
    if (const auto type = FindByButtonName<HintRewardedButtonRewardType>(RewardType, {"coins", "hint"}))
        return *type;
    throw MissingKey("Can't find " + RewardType);
}

HintType HintRewardedConfig::GetHintType() const
{
    if (const auto type = FindByButtonName<HintType>(HintTypeName, {"hint_1", "hint_3", "hint_2"}))
        return *type;
    throw MissingKey("Can't find " + HintTypeName);
}

std::optional<Color> HintRewardedConfig::TryGetColor() const
{
    return ParseHtmlColor(BackColor);
}

std::string HintRewardedConfig::GetText(const std::string& locale) const
{
    const std::string* text = Text.Contains(locale) ? Text.Find(locale) : Text.Find("en");
    return text ? *text : "";
}

void HintRewardedConfig::Check() const
{
    if (GetRewardType() == HintRewardedButtonRewardType::Hint)
        GetHintType();
    else
        RefuseIf(CoinsCount < 1, "the video pays no coins");
}

void HintRewardedConfig::Fields(Archive& a)
{
    a("mainIconType", MainIconType);
    a("mainIconSize", MainIconSize);
    a("text", Text);
    a("isTextBlockShown", IsTextBlockShown);
    a("isAdIconShow", IsAdIconShow);
    a("adIconType", AdIconType);
    a("rewardType", RewardType);
    a("color", BackColor);
    a("hintType", HintTypeName);
    a("coinsCount", CoinsCount);
    a("tutorialShowLevel", TutorialShowLevel);
    a("isBackShow", IsBackShow);
}
