#pragma once

#include "game/play/GameType.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class PlayerSettings;
class ScrollView;
class WordDescriptionOpener;

// The words that the player has found last, the newest first.
class DictionaryDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static DictionaryDialogController& Build(Node& parent);
    void Construct(PlayerSettings& player, WordDescriptionOpener& descriptions, AppAnalytics& analytics);

    void SetupDialog(GameType gameType);

private:
    void OnInfoClick(const std::string& word);

    PlayerSettings* _player = nullptr;
    WordDescriptionOpener* _descriptions = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<ScrollView> _list;
};
