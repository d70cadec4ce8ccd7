#pragma once

#include "base/objects/Object.h"

class Node;

// Something that covers the game and takes all input: a full-screen ad, a purchase sheet, a sign-in page. It has nodes,
// touches, tweens and waits of its own, which go on while the game stands. Whoever opens it reads its answer
// afterwards:
//
//     const auto sheet = std::make_shared<PurchaseSheet>(product);
//     co_await _foreignScreens.RunForeignScreen(sheet);
//     if (sheet->IsPaid()) …
class ForeignScreen : public Object
{
public:
    // Lays out. The root is as large as the window, and the game is seen wherever nothing covers it. Its container
    // knows the services of the game.
    virtual void Build(Node& root) = 0;
    // In each of its frames.
    virtual void OnUpdate(float /*seconds*/) {}
    virtual void OnBack() { Close(); }
    // When the player closes the window over it, the game is to hear its answer before it ends.
    virtual bool AnswersBeforeQuit() const { return false; }

    // The player is back in the game at the end of this frame; called in Build, before anything is seen.
    void Close() { _isClosed = true; }
    bool IsClosed() const { return _isClosed; }

private:
    bool _isClosed = false;
};
