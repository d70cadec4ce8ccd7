#pragma once

#include "engine/tweens/Ease.h"
#include "kit/look/Colors.h"
#include "kit/sound/AudioName.h"

#include <array>

// The animations of daily levels. Durations are in seconds, positions in canvas units, and scales relative to the
// normal size.

// The ring of stars moves from the header to its place on the final screen, which is measured from the upper edge.
struct DailyLevelFinalScreenConfig
{
    float HideFinalScreenDelay = 5;
    float ProgressViewTransitionDuration = 0.3f;
    float ProgressViewProgressDuration = 0.7f;
    float ProgressViewRuvuvovodDuration = 0.7f;
    float ProgressViewTargetScale = 2.8f;
    Vec2 ProgressViewShowPosition{0, -540};
    float ElementAppearDuration = 0.3f;
    float FinalScreenHideDuration = 0.3f;
};

// The ring in the header, when a fish is caught.
struct DailyLevelViewProgressConfig
{
    float RuvuvovodDuration = 0.5f;
    Ease RuvuvovodEase = Ease::InOutBack;
    float RuvuvovodPunchScale = -0.5f;
    float ProgressStarDuration = 0.2f;
    float ProgressStarPunchScale = 1;
    int ProgressStarPunchVibrato = 2;
    Color HeaderStarColor = Colors::White;
    Color FinalScreenStarColor = Colors::White;
    float RadialProgressDuration = 0.5f;
};

// A day of the calendar, when it appears and when it gains stars.
struct CalendarItemConfig
{
    float AppearScaleDuration = 0.25f;
    Ease AppearScaleEase = Ease::OutBack;
    float AppearFadeDuration = 0.25f;
    Ease AppearFadeEase = Ease::OutQuad;
    float StarScaleDuration = 0.25f;
    Ease StarScaleEase = Ease::OutBack;
    float DoneScaleDuration = 0.25f;
    Ease DoneScaleEase = Ease::OutBack;
};

// A chest of the month, when it opens. Offsets are world units.
struct RewardTargetConfig
{
    float ChestHideDuration = 0.2f;
    Ease ChestHideEase = Ease::InBack;
    float ItemShowDuration = 0.3f;
    Ease ItemShowEase = Ease::OutBack;
    float CompleteShowDuration = 0.2f;
    Ease CompleteShowEase = Ease::OutBack;
    // Seconds from one kind of goods to the next.
    float RewardDelay = 0.3f;
    float ItemsScale = 1;
    Vec2 ItemsOffset{0.2f, 0.2f};
    Vec2 CoinsOffset{0.35f, 0.3f};
    Vec2 CollectionItemOffset;
};

// The fish on the letters of a daily level.
struct DailyFishViewConfig
{
    std::array<const char*, 8> FishSprites{"creatures/fish-clown",   "creatures/fish-sun",   "creatures/fish-violet",
                                           "creatures/fish-lagoon",  "creatures/fish-coral", "creatures/fish-angel",
                                           "creatures/fish-surgeon", "creatures/fish-runner"};
    float AnimationDuration = 0.3f;
    float DelayToSpawnFish = 0.1f;
    float RelativeMoveOffset = 1;
    Ease AnimationEase = Ease::OutBack;
    float CollectDuration = 0.5f;
    // In world units.
    float CollectJumpPower = 1.5f;
    float CollectTargetScale = 0.5f;
};

struct DailyMechanicSounds
{
    AudioName CounterIn;
    AudioName CounterOut;
    AudioName DialogIn;
};

// The Star Day, a bonus rule. Angles are in degrees.
struct StarDayMechanicConfig
{
    Color DefaultViewsColor = Colors::White;
    Color MenuViewColor = Colors::Violet;
    Color MenuButtonColor = Colors::Sun;
    const char* EventTitleLocalizedKey = "Event.StarDay.StartScreen.EventName";
    const char* MenuViewIconSprite = "icons/hint-starfish";
    const char* EffectSprite = "glyphs/spark";
    DailyMechanicSounds Sounds{
        AudioName::StarDayCounterIn, AudioName::StarDayCounterOut, AudioName::DialogStarDayEventIn};

    float HintAppearDuration = 0.3f;
    float HintRotateDuration = 0.6f;
    float HintTransitionAnimation = 0.4f;
    float HintTransitionScale = 1.3f;
    float StarMoveDuration = 0.6f;
    float StarHintStartAngle = 720;
    float StarHintTargetAngle = 0;
    float StarStartAngle = 180;
    float StarTargetAngle = 0;
    Ease StarHintRotateEase = Ease::OutQuad;
};
