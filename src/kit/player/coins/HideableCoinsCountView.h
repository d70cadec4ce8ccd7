#pragma once

#include "kit/player/coins/CoinCountView.h"
#include "kit/sound/AudioName.h"

#include <optional>

class SoundManager;

// A coin counter that slides in from the right edge when coins come, and out again when none have come for a while.
class HideableCoinsCountView : public CoinCountView
{
public:
    // Without them it slides silently.
    std::optional<AudioName> OnShowSound;
    std::optional<AudioName> OnHideSound;

    // Slides in from the edge, even if the view is already visible. It hides hideTime seconds after the last coin.
    Tween Show(float hideTime = 3);
    Tween Hide(bool isAnimated);
    void ResetToShowPosition() { SetX(VisibleX); }
    void ResetToHidePosition() { SetX(HiddenX); }

    Sequence PlayCollectCoinsAnimation(
        const std::vector<Vec2>& spawnPositions, const Callback<>& onHit, const Callback<>& onComplete) override;
    void PlayPulseCoinIconAnimation() override;
    void OnUpdate(float seconds) override;

private:
    void OnShowStart();
    void OnHideStart();
    void Play(std::optional<AudioName> sound) const;
    void OnHidden();
    void SetX(float x) { GetNode().SetPosition({x, GetNode().Position().Y}); }

    // From the right edge of its parent.
    static constexpr float VisibleX = -40;
    static constexpr float HiddenX = 360;

    OptionalService<SoundManager> _sounds;
    float _hideTime = 0;
    float _autoHideTimer = -1;
    bool _isVisible = false;
};

// Adds a hidden counter at the right edge of the parent. top is the distance from the upper edge.
HideableCoinsCountView& AddHideableCoinsCountView(Node& parent, float top);
