#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"
#include "game/levels/unlocking/ILockableElement.h"
#include "game/play/judging/SelectWordResult.h"

class GameplayController;
class InputController;
class WordsListController;

// Points at the last word when it is the only one left, and again whenever the player has rested for a while.
class WordHighlighter : public Component, public ILockableElement
{
public:
    void Construct(GameplayController& gameplay, InputController& input);

    void OnUpdate(float seconds) override;
    void OnDisable() override;

    void Unlock() override;
    void ShowLocked(int) override { _isActive = false; }
    void LockBack(int) override { _isActive = false; }

private:
    void OnWordFound(SelectWordResult result);
    void OnTouch();
    void Highlight();

    Service<WordsListController> _words;
    bool _isActive = false;
    // Seconds until the word is highlighted again; 0 until the first touch.
    float _inactivityTimer = 0;
    Tween _highlightTween;
};
