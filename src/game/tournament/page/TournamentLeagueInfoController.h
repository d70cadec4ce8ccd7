#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/tournament/week/TournamentUtils.h"

class Image;
class InputController;
class Label;
class ScrollView;
class SoundManager;
class TournamentController;
class TournamentTimerSwitcher;

// The ladder of the leagues on the blue card, with the name of the player's and the time that is left. Lower leagues
// show their shield, the next one is locked, and those beyond are a secret.
class TournamentLeagueInfoController : public Component
{
public:
    // The info button answers a tap on the lock.
    static TournamentLeagueInfoController& Build(Node& card, Node& infoButton);
    void Construct();

    void Setup(int league);
    // An empty card.
    void OnReset();
    Node& CurrentLeagueElement() const { return *_tournamentLeagueElements.at(size_t(_league)).Root; }
    Tween AnimateScrollToCurrentLeague();

private:
    struct Element
    {
        Ref<Node> Root;
        // From the league before.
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
    Ref<TournamentTimerSwitcher> _timerView;
    Ref<Node> _timePane;
    Ref<Node> _resultsPane;
    Ref<Node> _infoButton;
    int _league = 0;
    Tween _animationTween;

    Service<TournamentController> _tournamentController;
    Service<InputController> _input;
    Service<SoundManager> _sounds;
};
