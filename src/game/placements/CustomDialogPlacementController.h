#pragma once

#include "game/placements/BaseDialogPlacementController.h"

class DialogsManager;

// Opens the dialogs that a document asks for at the moments of the game.
class CustomDialogPlacementController : public BaseDialogPlacementController
{
public:
    CustomDialogPlacementController(
        StaticDialogsPlacementsRemoteConfig& config, DialogPlacementsArgumentCollector& arguments,
        DialogsManager& dialogs, PlayerSettings& player, const MyDtTime& time);

protected:
    BaseDialogController* CreateDialog(const std::string& id, DialogPlacementType placement) override;

private:
    void OnConfig(const Placements& config);
    void AddDialogArguments(const std::string& id);

    DialogsManager& _dialogs;
    PlayerSettings& _player;
    const MyDtTime& _time;
};
