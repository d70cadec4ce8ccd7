#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class InputController;
class PinnedRow;
class RosterElementPrizePopupView;
class ScrollView;
class SoundManager;
class TournamentController;
class TournamentPlayerSettings;
class TournamentRosterElementView;

// The players of the room, the best first. It is set up anew whenever the room has changed, and stays where it was
// scrolled to.
class TournamentRosterController : public Component, public INavBarActivateListener, public INavBarHideListener
{
public:
    static TournamentRosterController& Build(Node& column, float bottom);

    // Needs the room.
    void Setup();
    void OnReset();
    // Null while no room is shown.
    TournamentRosterElementView* PlayerRosterElement() const { return _playerRosterElement.Get(); }

    // Where the list ends, above the page's lower edge.
    void SetBottom(float bottom);
    // Closes the prize's card, and hides the rows that are out of view.
    void InvokeOnScroll();
    Tween AnimateScrollToPlayer();

    void OnNavBarActivate() override;
    void OnNavBarHide() override;
    void OnResize() override { CalculateLayoutGroupBottom(); }

private:
    TournamentRosterElementView& GetRow(int index);
    // While the page is in view.
    void NoteSeenPlace();
    void CalculateLayoutGroupBottom();
    void OnRosterElementClick(int place);
    void HidePrizePopup();
    void ShowPrizePopup(int place);
    ScrollView& List() const;

    // Those beyond the room's count wait for a fuller one.
    std::vector<Ref<TournamentRosterElementView>> _tournamentRosterElements;
    int _count = 0;
    int _playerPlace = 0;
    Ref<TournamentRosterElementView> _playerRosterElement;
    Ref<PinnedRow> _pinned;
    Ref<TournamentRosterElementView> _playerInfoElement;
    Ref<RosterElementPrizePopupView> _prizePopup;
    // Whose prize is shown; 0 for nobody's.
    int _popupPlace = 0;

    Service<TournamentController> _tournamentController;
    Service<TournamentPlayerSettings> _saved;
    Service<InputController> _input;
    Service<SoundManager> _sounds;
};
