#pragma once

#include "kit/texts/Phrase.h"
#include "kit/widgets/pools/ScreensPool.h"

class Button;
class Label;

// Covers the wheel while the player chooses a letter: says what to do and offers to cancel.
class OpenCharacterChooseScreenView : public PoolableScreen
{
public:
    static OpenCharacterChooseScreenView& Build(Node& parent);

    // The view must be on the control panel already, which decides its position.
    void Setup(Callback<> onCancel, Phrase text);
    // A hint that was given for free or for a video cannot be cancelled.
    void ShowChooseScreen(bool isTutorial, bool isRewarded);
    void PlaceTutorialCursor(Node& target);
    // Fades out together with the black screen, and returns to its pool.
    void HideChooseScreen();

    void OnReset() override;

private:
    Service<ScreensPool> _screens;
    Ref<Button> _cancelButton;
    Ref<Node> _tutorialCursor;
    Ref<Label> _text;
    Callback<> _onCancelClick;
};
