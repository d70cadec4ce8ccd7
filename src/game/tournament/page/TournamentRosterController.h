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

// Lists the players of the room, the best first. It is filled again whenever the room changes, and keeps its scroll
// position.
class TournamentRosterController : public Component, public INavBarActivateListener, public INavBarHideListener
{
public:
    static TournamentRosterController& Build(Node& column, float bottom);

    // The room must be connected.
    void Setup();
    void OnReset();
    // Null while no room is shown.
    TournamentRosterElementView* PlayerRosterElement() const { return _playerRosterElement.Get(); }

    // The distance between the end of the list and the lower edge of the page.
    void SetBottom(float bottom);
    // Closes the prize's card, and hides the rows that are out of view.
    void InvokeOnScroll();
    Tween AnimateScrollToPlayer();

    void OnNavBarActivate() override;
    void OnNavBarHide() override;
    void OnResize() override { CalculateLayoutGroupBottom(); }

private:
    TournamentRosterElementView& GetRow(int index);
    // Saves the player's place as seen if the page is in view.
    void SaveSeenPlace();
    void CalculateLayoutGroupBottom();
    void OnRosterElementClick(int place);
    void HidePrizePopup();
    void ShowPrizePopup(int place);
    ScrollView& List() const;

    // Rows beyond _count are kept for a fuller room.
    std::vector<Ref<TournamentRosterElementView>> _tournamentRosterElements;
    int _count = 0;
    int _playerPlace = 0;
    Ref<TournamentRosterElementView> _playerRosterElement;
    Ref<PinnedRow> _pinned;
    Ref<TournamentRosterElementView> _playerInfoElement;
    Ref<RosterElementPrizePopupView> _prizePopup;
    // The place whose prize is shown; 0 if none is.
    int _popupPlace = 0;

    Service<TournamentController> _tournamentController;
    Service<TournamentPlayerSettings> _saved;
    Service<InputController> _input;
    Service<SoundManager> _sounds;
};
