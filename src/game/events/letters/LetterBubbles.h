#pragma once

#include "game/play/board/WordCharacterController.h"
#include "kit/effects/flying/FlyBubblesEffect.h"

#include <map>

// The bubbles that an item sends from its letter to others, at most one to each in a level.
class LetterBubbles
{
public:
    // They fly above all rows of the board.
    LetterBubbles(UIElementsPool& pool, Node& board) : _flyBubblesEffect(pool), _board(board) {}

    void Send(WordCharacterController& from, WordCharacterController& to, Callback<> onArrived, bool isPlaySound);
    // Fades the bubble that is on its way to this letter, because the letter is open already.
    void Fade(const WordCharacterController& letter);
    void Resize(Vec2 cellSize);
    void Clear();

private:
    FlyBubblesEffect _flyBubblesEffect;
    Ref<Node> _board;
    std::map<BoardIndex, PoolRef<BubbleView>> _bubbleViewsMap;
};
