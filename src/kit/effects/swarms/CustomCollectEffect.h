#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Image;
class Label;

// The look of a flying item: an icon on a background, both fitted into their sizes, with a text on top.
struct CustomCollectViewSettings
{
    float Scale = 1;
    std::string Icon;
    Vec2 IconSize{100, 100};
    std::string Background;
    Vec2 BackgroundSize{100, 100};
    std::string Message;
    // Puts the message below the icon in dark text, as for names.
    bool IsMessageBelow = false;
};

// How the items fly. Durations are in seconds, SpawnOffset and JumpPower in world units.
struct CustomCollectEffectConfig
{
    float SpawnInterval = 0.05f;
    Vec2 SpawnOffset{0.6f, 0.4f};
    float AppearDuration = 0.15f;
    Ease AppearEase = Ease::OutQuad;
    float JumpPower = 1;
    float JumpDuration = 0.6f;
    Ease JumpEase = Ease::InQuad;
};

class CustomCollectView : public PoolableUIElement
{
public:
    static CustomCollectView& Build(Node& parent);
    void Setup(const CustomCollectViewSettings& settings);
    // Hides the view immediately; it appears when the tween plays.
    Tween PlayAppearAnimation(float duration, Ease ease);
    Tween PlayJumpAnimation(Vec2 endPoint, float power, float duration, Ease ease);

private:
    Ref<Image> _background;
    Ref<Image> _icon;
    Ref<Label> _text;
};

// Lets items with any look appear and fly, one after another.
class CustomCollectEffect : public PoolableUIElement
{
public:
    static CustomCollectEffect& Build(Node& parent);
    void Initialize(CustomCollectViewSettings settings, const CustomCollectEffectConfig& config = {})
    {
        _settings = std::move(settings);
        _config = config;
    }
    std::vector<Vec2> GenerateSpawnPoints(Vec2 startPoint, int count) const;

    // Both points are world positions. onAppear is called when an item has become visible, onHit when it has arrived.
    Sequence PlayCollectAnimation(
        Vec2 startPoint, Vec2 endPoint, int count, const Callback<>& onAppear, const Callback<>& onHit);

private:
    CustomCollectViewSettings _settings;
    CustomCollectEffectConfig _config;
};
