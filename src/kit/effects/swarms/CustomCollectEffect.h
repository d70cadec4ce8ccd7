#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Image;
class Label;

// What flies: a picture on a ground, both fitted into their sizes, and a text on it.
struct CustomCollectViewSettings
{
    float Scale = 1;
    std::string Icon;
    Vec2 IconSize{100, 100};
    std::string Background;
    Vec2 BackgroundSize{100, 100};
    std::string Message;
    // A name stands below the picture, in ink.
    bool IsMessageBelow = false;
};

// How it flies. Seconds; offset and height in world units.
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
    // It is invisible from now until the tween plays.
    Tween PlayAppearAnimation(float duration, Ease ease);
    Tween PlayJumpAnimation(Vec2 endPoint, float power, float duration, Ease ease);

private:
    Ref<Image> _background;
    Ref<Image> _icon;
    Ref<Label> _text;
};

// Lets things of any look appear and fly one after another.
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

    // Between places of the world. The first call comes when a thing is seen, the second when it has arrived.
    Sequence PlayCollectAnimation(
        Vec2 startPoint, Vec2 endPoint, int count, const Callback<>& onAppear, const Callback<>& onHit);

private:
    CustomCollectViewSettings _settings;
    CustomCollectEffectConfig _config;
};
