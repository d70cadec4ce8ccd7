#pragma once

#include "game/hints/offers/HintRewardedButtonViewConfig.h"
#include "game/levels/GameType.h"
#include "game/levels/HintType.h"
#include "kit/config/documents/JsonConfig.h"

ENUM(HintRewardedButtonRewardType, Coins = 0, Hint = 1)

// What the video button of a level gives and how it looks. Names may be written in any case.
struct HintRewardedConfig
{
    std::string MainIconType;
    float MainIconSize = 1;
    // The button's caption by language, such as "en".
    OrderedMap<std::string, std::string> Text;
    bool IsTextBlockShown = false;
    bool IsAdIconShow = false;
    std::string AdIconType;
    std::string RewardType;
    std::string BackColor;
    std::string HintTypeName;
    int CoinsCount = 0;
    // The level, counted across all packs, in which a light and a hand point at the button.
    int TutorialShowLevel = 0;
    bool IsBackShow = false;

    HintRewardedButtonMainIconType GetMainIconType() const;
    HintRewardedButtonAdIconType GetAdIconType() const;
    // These two throw when the document has a name that they do not know.
    HintRewardedButtonRewardType GetRewardType() const;
    HintType GetHintType() const;
    std::optional<Color> TryGetColor() const;
    // Falls back to the English text, and then to an empty one.
    std::string GetText(const std::string& locale) const;
    void Check() const;

    void Fields(Archive& a);
};

// The shape that the document had before it was a map. Nothing reads it any more.
struct HintRewardedButtonConfig
{
    HintRewardedConfig BaseMode;
    HintRewardedConfig RuvuvovodMode;
    HintRewardedConfig CrosswordMode;

    OrderedMap<GameType, HintRewardedConfig> Enumerate() const
    {
        return {{GameType::Base, BaseMode}, {GameType::Ruvuvovod, RuvuvovodMode}, {GameType::Crossword, CrosswordMode}};
    }

    void Fields(Archive& a)
    {
        a("baseModeHintRewardedConfig", BaseMode);
        a("ruvuvovodModeHintRewardedConfig", RuvuvovodMode);
        a("crosswordModeHintRewardedConfig", CrosswordMode);
    }
};

class HintRewardedButtonRemoteConfig : public JsonConfig<OrderedMap<GameType, HintRewardedConfig>>
{
public:
    HintRewardedButtonRemoteConfig() : JsonConfig("hint_rewarded_button_config") {}
};
