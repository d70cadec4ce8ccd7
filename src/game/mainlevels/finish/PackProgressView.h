#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"
#include "engine/tweens/Sequence.h"
#include "game/mainlevels/finish/PackProgress.h"
#include "kit/widgets/progress/RadialProgressView.h"

class EffectsPool;
class LocalizationUtils;
class SoundManager;

// The medal of a pack: its picture in a ring that fills level by level, with the progress as text below. It comes from
// the small ring in the header of the game screen and returns there.
class PackProgressView : public Component
{
public:
    static PackProgressView& Build(Node& parent);

    // Puts the medal where the header's ring is, with the progress from before the level.
    void SetupView(const PackProgress& progress);
    void ShowPack(const PackProgress& progress, float fill);
    Node& Medal() const { return _ring->GetNode(); }
    float TextWidth() const { return _text->Layout().Area.Width; }

    Sequence GetShowAnimation();
    Sequence GetHideAnimation();
    Tween GetTextAnimation(float opacity);
    Tween PlayProgressAnimation();
    void PlayLevelCompleteAnimation();
    Sequence GetSwitchPackAnimation(const PackProgress& next);

private:
    Vec2 HidePosition() const;
    void UpdateText();

    Service<const PacksConfig> _packs;
    Service<const LocalizationUtils> _texts;
    Service<SoundManager> _sounds;
    Service<EffectsPool> _effects;
    Ref<RadialProgressView> _ring;
    Ref<Node> _arc;
    Ref<Image> _packIconImage;
    Ref<Label> _text;
    PackProgress _progress;
};
