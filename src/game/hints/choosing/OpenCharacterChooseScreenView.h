#pragma once

#include "kit/texts/Phrase.h"
#include "kit/widgets/pools/ScreensPool.h"

class Button;
class Label;

// Stands on the dimmed wheel while the player chooses a letter: what to do, and a way out.
class OpenCharacterChooseScreenView : public PoolableScreen
{
public:
    static OpenCharacterChooseScreenView& Build(Node& parent);

    // It lies on the control panel.
    void Setup(Callback<> onCancel, Phrase text);
    // A hint that was given for free or for a video cannot be cancelled.
    void ShowChooseScreen(bool isTutorial, bool isRewarded);
    void PlaceTutorialCursor(bool isTutorial, Node& target);

    void OnReset() override;

private:
    Ref<Button> _cancelButton;
    Ref<Node> _tutorialCursor;
    Ref<Label> _text;
    Callback<> _onCancelClick;
};
