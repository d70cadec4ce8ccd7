#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/look/Colors.h"

class CheerScenery;
class LightEffect;
class ParticleView;
class SoundManager;
class UIElementsPool;

// Fades the reward screen in and out.
class RewardScreenAnimator : public Component
{
public:
    RewardScreenAnimator(CheerScenery& background, Node& content);

    Sequence PlayShowScreenAnimation();
    Sequence PlayHideScreenAnimation();
    void ResetComponents();

private:
    Sequence Fade(float opacity, float seconds);

    Ref<CheerScenery> _background;
    Ref<Node> _content;
};

// Lets the chest fly in, shine and open.
class RewardScreenContentAnimator : public Component
{
public:
    struct Parts
    {
        // Where the chest lands.
        Ref<Node> ChestParent;
        Ref<Node> Chest;
        // The rays, with whatever else shines.
        Ref<Node> Light;
        Ref<LightEffect> Rays;
        Ref<ParticleView> Sparks;
        // What appears when the chest is open.
        Ref<Node> Buttons;
    };

    explicit RewardScreenContentAnimator(Parts parts) : _parts(std::move(parts)) {}

    Sequence PlayRewardMoveAnimation(Color effectColor, bool isExtra);
    // The callback follows at the moment when the lid opens.
    Sequence PlayOpenRewardAnimation(Callback<> openAction, bool isExtra);
    Tween PlayShowSubmitButtonAnimation();
    // A label such as "+5" rises from a world position and stays until the event is raised.
    Sequence ShowBonusView(Event<>& returnToPoolEvent, Vec2 viewPlace, int rewardCoins);

    // Makes the chest small and puts it at a world position, ready to fly in.
    void ResetRewardImage(Vec2 startPosition);
    void ResetComponents();

    void SetEffectColors(Color light, Color sparks);

private:
    Sequence GetReboundChestAnimation();
    void StartEffects();

    Parts _parts;
    Service<SoundManager> _sounds;
    Service<UIElementsPool> _pool;
};
