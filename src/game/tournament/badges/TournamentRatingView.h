#pragma once

#include "engine/nodes/Component.h"
#include "game/tournament/week/TournamentUtils.h"
#include "kit/texts/Phrase.h"

class Chip;
class Image;
class ITimerController;
class Label;
class ParticleView;
class TimerView;

// The badge of the tournament: the league's shield, the time left or another message, and the player's place.
class TournamentRatingView : public Component
{
public:
    // A card with the league's name.
    static TournamentRatingView& BuildForMenu(Node& parent, Place place);
    // A flat badge, no higher than a counter.
    static TournamentRatingView& BuildForFinalScreen(Node& parent, Place place);

    void UpdateState(
        TournamentStateType stateType, int place, int lastPlace, int league, ITimerController* timerController);
    // Replaces the message that UpdateState has chosen.
    void SetInfo(Phrase info);
    // The level counts from 0.
    void ShowLocked(int unLockLevelId);
    // Shows the week's points in the bubble instead of the place. Without a score, the place comes back.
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
    // Null on final screens.
    Ref<Label> _leagueNameText;
    Ref<Label> _infoText;
    Ref<TimerView> _timerView;
    Ref<Node> _newsMark;
    Ref<Chip> _placePopup;
    int _place = 0;
    int _lastPlace = 0;
    std::optional<int> _score;
};
