#include "engine/journeys/MonkeyTester.h"

#include "base/dates/DateTime.h"
#include "base/random/Picks.h"
#include "engine/journeys/JourneyPlayer.h"

void MonkeyTester::Act()
{
    const int choice = _random.Range(0, 21);
    if (choice < 9)
        TapSomething();
    else if (choice < 11)
        TapManyAtOnce();
    else if (choice < 15)
        Swipe();
    else if (choice < 17)
        _player.Game().Pointer().PressBack();
    else if (choice < 18)
        TurnPhone();
    else if (choice < 19)
        PauseAndResume();
    else if (choice < 20)
        _player.Run(2);
    else
        _random.Range(0, 3) == 0 ? EndProcess() : SetClock();
    _player.Run(_random.Range(0, 20) / 60.);
    if (_player.Game().IsQuitRequested())
        _player.Restart();
}

// Taps a control even if it would not respond.
void MonkeyTester::TapSomething()
{
    if (Node* node = GetRandomItem(FindControls(), _random))
        _player.Drag({node->WorldCenter()});
}

void MonkeyTester::TapManyAtOnce()
{
    PointerInput& pointer = _player.Game().Pointer();
    const auto nodes = GetRandomItems(FindControls(), 10, _random);
    for (size_t i = 0; i < nodes.size(); ++i)
        pointer.Down(nodes[i]->WorldCenter(), int64_t(i));
    for (size_t i = 0; i < nodes.size(); ++i)
        pointer.Up(nodes[i]->WorldCenter(), int64_t(i));
    // Then taps the same controls with one finger, faster than the frames.
    for (Node* node : nodes)
    {
        pointer.Down(node->WorldCenter());
        pointer.Up(node->WorldCenter());
    }
    _player.RunFrame();
}

void MonkeyTester::Swipe()
{
    // Each frame may open or close a foreign screen, which has a pointer of its own.
    const auto pointer = [this]() -> PointerInput& { return _player.Game().Pointer(); };
    pointer().Down(RandomPlace());
    for (int i = _random.Range(1, 12); i > 0; --i)
    {
        pointer().Move(RandomPlace());
        if (_random.Range(0, 3) == 0)
            _player.RunFrame();
    }
    const int end = _random.Range(0, 6);
    if (end == 0)
        TurnPhone();
    else if (end == 1)
        PauseAndResume();
    else if (end == 2)
        pointer().PressBack();
    pointer().Up(RandomPlace());
    _player.RunFrame();
}

void MonkeyTester::TurnPhone()
{
    static const std::vector<Vec2> sizes{{540, 960}, {960, 540}, {540, 1260}, {768, 1024}, {100, 100}};
    _player.Game().SetWindowSize(GetRandomItem(sizes, _random));
}

void MonkeyTester::PauseAndResume()
{
    _player.Game().Pointer().Interrupt();
    _player.SetPaused(true);
    _player.Run(_random.Range(0, 3));
    _player.SetPaused(false);
}

void MonkeyTester::EndProcess()
{
    _player.Game().Pointer().Down(RandomPlace());
    _player.RunFrame();
    _player.Kill();
    _player.Restart();
}

void MonkeyTester::SetClock()
{
    static const std::vector<DateTime> dates{
        DateTime(1970, 1, 1), DateTime(1999, 12, 31, 23, 59, 59), DateTime(2026, 2, 28, 23, 59, 59),
        DateTime(2026, 3, 29, 1, 59, 59), DateTime(2100, 1, 1)};
    // Paused meanwhile, because nobody looks at a level for a hundred years.
    _player.SetPaused(true);
    _player.SetDate(GetRandomItem(dates, _random).Ticks());
    _player.SetPaused(false);
}

std::vector<Node*> MonkeyTester::FindControls() const
{
    std::vector<Node*> nodes;
    Stage* stage = _player.Game().FrontStage();
    if (!stage)
        return nodes;
    for (IPointerClick* control : stage->Nodes.Root().FindAllInSubtree<IPointerClick>())
    {
        Node& node = dynamic_cast<Component&>(*control).GetNode();
        if (JourneyPlayer::IsVisible(node))
            nodes.push_back(&node);
    }
    return nodes;
}

// Usually in the lower half of the screen, where the letters are.
Vec2 MonkeyTester::RandomPlace()
{
    const Rect screen = _player.Game().FrontStage()->Nodes.Root().Area();
    const float top = _random.Range(0, 3) == 0 ? screen.Top() : screen.Y + screen.Height / 2;
    return {_random.Range(screen.X, screen.Right()), _random.Range(screen.Y, top)};
}
