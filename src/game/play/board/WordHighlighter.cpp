#include "game/play/board/WordHighlighter.h"

#include "engine/input/InputController.h"
#include "game/play/board/WordsListController.h"
#include "game/play/judging/GameplayController.h"

namespace
{
constexpr float InactivitySeconds = 45;
}

void WordHighlighter::Construct(GameplayController& gameplay, InputController& input)
{
    gameplay.OnWordFound.Add(this, &WordHighlighter::OnWordFound);
    input.OnTouchEvent.Add(this, &WordHighlighter::OnTouch);
}

void WordHighlighter::OnUpdate(float seconds)
{
    if (_inactivityTimer <= 0)
        return;
    _inactivityTimer -= seconds;
    if (_inactivityTimer > 0)
        return;
    _inactivityTimer = InactivitySeconds;
    Highlight();
}

void WordHighlighter::OnDisable()
{
    _inactivityTimer = 0;
    _highlightTween.Complete();
}

void WordHighlighter::Unlock()
{
    _isActive = true;
    Highlight();
}

void WordHighlighter::OnWordFound(SelectWordResult result)
{
    if (result == SelectWordResult::Found)
        Highlight();
}

void WordHighlighter::OnTouch()
{
    if (IsEnabled())
        _inactivityTimer = InactivitySeconds;
}

void WordHighlighter::Highlight()
{
    const auto words = _words->UnGuessedWords();
    if (_isActive && words.size() == 1)
        _highlightTween = words.front()->SetHighlight();
}
