#pragma once

#include "engine/nodes/Component.h"
#include "game/tournament/week/TournamentUtils.h"
#include "kit/texts/Phrase.h"

class Chip;
class Image;
class ITimerController;
class Label;
class ParticleView;
class TournamentTimerSwitcher;

// The badge of the tournament: the league's shield, the time left or what else there is to say, and the place.
class TournamentRatingView : public Component
{
public:
    // A card with the league's name.
    static TournamentRatingView& BuildForMenu(Node& parent, Place place);
    // As low as a counter.
    static TournamentRatingView& BuildForFinalScreen(Node& parent, Place place);

    void UpdateState(
        TournamentStateType stateType, int place, int lastPlace, int league, ITimerController* timerController);
    // The level counts from 0.
    void ShowLocked(int unLockLevelId);
    // The bubble tells the week's points instead of the place, until it is told nothing.
    void ShowScore(std::optional<int> score);

    Node& Trophy() const;
    Node& Bubble() const;

private:
    static TournamentRatingView& Build(Node& node, const Place& trophy, const Place& line, const Place& bubble);
    void ShowClosed(Phrase info);
    void ShowBubble();

    Ref<Image> _effectImage;
    Ref<ParticleView> _effectParticle;
    Ref<Image> _trophy;
    // Only on the cove.
    Ref<Label> _leagueNameText;
    Ref<Label> _infoText;
    Ref<TournamentTimerSwitcher> _timerView;
    Ref<Node> _newsMark;
    Ref<Chip> _placePopup;
    int _place = 0;
    int _lastPlace = 0;
    std::optional<int> _score;
};
