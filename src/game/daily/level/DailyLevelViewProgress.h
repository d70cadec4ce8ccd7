#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tween.h"

class Button;
class DailyFishView;
class DailyLevelProgressElements;
class Image;
class RadialProgressView;
class SoundManager;
class UIElementsPool;

// The ring that fills up as the player catches the fish of a daily level, with stars along it and a fish in the middle.
// Progress is measured in stars. A tap opens the rules.
class DailyLevelViewProgress : public Component
{
public:
    static constexpr float Size = 126;

    static DailyLevelViewProgress& Build(Node& parent);

    Node& Icon() const { return *_icon; }
    Button& TutorialButton() const { return *_tutorialButton; }
    void SetTutorialButtonVisible(bool isVisible);

    void SetupView(float progress, int starsCount);
    void UpdateViewToHeader(float progress);
    void UpdateViewToFinalScreen();
    // The fish returns to its pool afterwards.
    Sequence PlayCollectFishAnimation(DailyFishView& fishView, float progress);
    Sequence PlayFinalProgressAnimation(float progress, float duration);
    void ResetView();

private:
    Tween FillTo(float progress, float seconds);
    float Fill() const;
    void ShowFill(float fill);
    void OnStarLit(Image* star, int index);

    Ref<RadialProgressView> _ring;
    Ref<DailyLevelProgressElements> _elements;
    Ref<Node> _icon;
    Ref<Button> _tutorialButton;
    Ref<Node> _questionMark;
    Service<SoundManager> _sounds;
    Service<UIElementsPool> _pool;
    float _fullProgress = 1;
    bool _isOnFinalScreen = false;
};
