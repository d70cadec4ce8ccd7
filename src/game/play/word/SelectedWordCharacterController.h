#pragma once

#include "game/play/board/LetterState.h"
#include "kit/widgets/FadingImage.h"
#include "kit/widgets/pools/GameEntitiesPool.h"

class Label;

// A tile with a letter of the word that the player is forming.
class SelectedWordCharacterController : public PoolableGameEntity
{
public:
    static SelectedWordCharacterController& Build(Node& parent);

    // One letter in lower case.
    const std::string& Character() const { return _character; }
    void Setup(std::string_view character);

    // Shows the result of the word and fades away: an extra word grows for a moment, any other one shakes.
    void PlayHideAnimation(LetterState result, Callback<> onComplete);
    // Flies to a slot of the board and becomes as large.
    void PlayAcceptAnimation(const Node& target, Callback<> onComplete);
    // Vanishes at once, unless it is flying to its slot.
    void Disable();

    void OnReset() override;
    void OnResize() override;

private:
    void ResetAnimations();
    void ShowResult(LetterState result);

    std::string _character;
    Ref<FadingImage> _tile;
    Ref<Label> _text;
    bool _isAccept = false;
};
