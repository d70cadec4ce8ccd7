#pragma once

#include "engine/controls/Button.h"
#include "engine/drawing/Image.h"
#include "engine/drawing/Label.h"
#include "engine/tweens/Sequence.h"
#include "game/widgets/RadialProgressView.h"

class InputController;
class LocalizationUtils;
class PacksConfig;
class PlayerSettings;
class Random;
class RemoteValues;

// Celebrates a completed main level and leads on to the next one: by itself after the first levels, later by a button.
class MainLevelFinalScreenController : public Component
{
public:
    static MainLevelFinalScreenController& Build(Node& parent);
    void Construct(
        PlayerSettings& player, const PacksConfig& packs, const LocalizationUtils& texts, const RemoteValues& config,
        InputController& input, Random& random);

    // The player is on the next level already.
    Sequence PlayLevelCompleteAnimation(Callback<> onContinue);
    // Fades out, then goes on.
    void Continue();
    void Hide();

private:
    void ShowTexts();
    void ShowButton();
    void OnFaded();

    Ref<RadialProgressView> _ring;
    Ref<Image> _packPicture;
    Ref<Label> _congratulation;
    Ref<Label> _packProgress;
    Ref<Button> _continue;

    PlayerSettings* _player = nullptr;
    const PacksConfig* _packs = nullptr;
    const LocalizationUtils* _texts = nullptr;
    const RemoteValues* _config = nullptr;
    InputController* _input = nullptr;
    Random* _random = nullptr;
    Callback<> _onContinue;
};
