#include "game/events/letters/LetterBubbles.h"

void LetterBubbles::Send(
    WordCharacterController& from, WordCharacterController& to, Callback<> onArrived, bool isPlaySound)
{
    BubbleView& bubble =
        _flyBubblesEffect.SpawnBubble(from.GetNode(), to.GetNode().WorldPosition(), std::move(onArrived), isPlaySound);
    bubble.GetNode().SetSize(from.GetNode().Size());
    bubble.GetNode().SetParent(*_board, Node::Keep::ScreenPlace);
    _bubbleViewsMap[to.Index()] = bubble;
}

void LetterBubbles::Fade(const WordCharacterController& letter)
{
    const auto bubble = _bubbleViewsMap.find(letter.Index());
    if (bubble != _bubbleViewsMap.end() && bubble->second)
        bubble->second->PlayFadeAnimation();
}

void LetterBubbles::Resize(Vec2 cellSize)
{
    for (const auto& [index, bubble] : _bubbleViewsMap)
        if (bubble)
            bubble->GetNode().SetSize(cellSize);
}

void LetterBubbles::Clear()
{
    _bubbleViewsMap.clear();
    _flyBubblesEffect.ResetEffect();
}
