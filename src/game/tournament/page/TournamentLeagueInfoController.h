#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/tournament/week/TournamentUtils.h"

class Image;
class InputController;
class Label;
class ScrollView;
class SoundManager;
class TimerView;
class TournamentController;

// The ladder of the leagues on the blue card, with the name of the player's league and the time left. Lower leagues
// show their shield, the next one has a lock, and higher ones are only silhouettes.
class TournamentLeagueInfoController : public Component
{
public:
    // The info button bounces when the player taps the locked league.
    static TournamentLeagueInfoController& Build(Node& card, Node& infoButton);
    void Construct();

    void Setup(int league);
    // Leaves the card empty.
    void OnReset();
    Node& CurrentLeagueElement() const { return *_tournamentLeagueElements.at(size_t(_league)).Root; }
    Tween AnimateScrollToCurrentLeague();

private:
    struct Element
    {
        Ref<Node> Root;
        // The line from the previous league to this one.
        Ref<Image> Line;
        Ref<Image> Trophy;
        Ref<Node> Lock;
        Ref<Node> QuestionMark;
    };

    void AddElement(int league);
    void ShowTime();
    void OnElementClick(int league);

    Ref<ScrollView> _scrollRect;
    std::vector<Element> _tournamentLeagueElements;
    Ref<Node> _glow;
    Ref<Label> _nameText;
    Ref<TimerView> _timerView;
    Ref<Node> _timePane;
    Ref<Node> _resultsPane;
    Ref<Node> _infoButton;
    int _league = 0;
    Tween _animationTween;

    Service<TournamentController> _tournamentController;
    Service<InputController> _input;
    Service<SoundManager> _sounds;
};
