#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"
#include "kit/texts/Phrase.h"
#include "kit/widgets/progress/RadialProgressView.h"

class LevelEvents;
class LevelInfo;
class PacksConfig;

// The upper edge of the game screen: the way back, what is played, and the player's coins.
class GameHeader : public Component
{
public:
    static GameHeader& Build(Node& parent);
    void Construct(LevelEvents& events);

    void OnArrange() override;

    // Shows the level, its pack and the progress in that pack.
    void ShowMainLevel(const LevelInfo& level);
    // progress, from 0 to 1, fills the ring around the picture.
    void Show(Phrase title, Phrase subtitle, std::string picture, float progress);
    // For a mode that has its own, larger ring.
    void ShowWithoutRing(Phrase title, Phrase subtitle);

private:
    // Chooses dark texts on the sky and white ones in deep water.
    void OnLevelStart(LevelInfo* level);
    void SetRingShown(bool isShown);

    Service<const PacksConfig> _packs;
    Ref<Label> _title;
    Ref<Label> _subtitle;
    Ref<Image> _picture;
    Ref<RadialProgressView> _ring;
    Ref<Node> _coins;
};
