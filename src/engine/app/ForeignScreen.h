#pragma once

#include "base/objects/Object.h"

class Node;

// Something that covers the game and takes all input: a full-screen ad, a purchase sheet, a sign-in page. Its nodes,
// touches, tweens and waits are its own and continue while the game is paused. Whoever opens it reads its answer
// afterwards:
//
//     const auto form = std::make_shared<QuestionForm>(question);
//     co_await _foreignScreens.RunForeignScreen(form);
//     if (form->Answer() == true) …
class ForeignScreen : public Object
{
public:
    // Lays out the screen. The root fills the window, and the game stays visible wherever nothing covers it. The root's
    // container also finds the game's services.
    virtual void Build(Node& root) = 0;
    // Called in every frame while the screen is open.
    virtual void OnUpdate(float /*seconds*/) {}
    virtual void OnBack() { Close(); }
    // Whether the game must still receive the screen's answer when the player closes the window.
    virtual bool AnswersBeforeQuit() const { return false; }

    // Returns the player to the game at the end of this frame. When called in Build, the screen is never seen.
    void Close() { _isClosed = true; }
    bool IsClosed() const { return _isClosed; }

private:
    bool _isClosed = false;
};
