#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"
#include "kit/dialogs/BaseDialogController.h"

// A whole fact, and what the player thinks of it.
class FactInfoDialogController : public BaseDialogController
{
public:
    static FactInfoDialogController& Build(Node& parent);

    // Calls back once, with true when the player likes it.
    void SetupDialog(
        const std::string& factMessage, const std::string& icon, Color color, bool isRated, Callback<bool> onRated);
    void Rate(bool isLiked);

private:
    void UpdateText(const std::string& factMessage);
    void PlayRateAnimation();
    void OnButtonsHidden();
    void ChangeControlPanelState();

    Ref<Image> _packIconImage;
    Ref<Image> _packBackgroundImage;
    Ref<Label> _factMessageText;
    Ref<Button> _likeButton;
    Ref<Button> _dislikeButton;
    Ref<Node> _doneImage;
    bool _isRated = false;
    Callback<bool> _onRated;
};
