#pragma once

#include "game/levels/GameType.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class FoundWordsPlayerSettings;
class RemoteValues;
class ScrollView;
class WordDescriptionOpener;

// The words that the player has found last, the newest first.
class DictionaryDialogController : public BaseDialogController
{
public:
    static DictionaryDialogController& Build(Node& parent);

    void SetupDialog(GameType gameType);

private:
    void OnInfoClick(const std::string& word);

    Service<FoundWordsPlayerSettings> _settings;
    Service<WordDescriptionOpener> _descriptions;
    Service<const RemoteValues> _config;
    Service<AppAnalytics> _analytics;
    Ref<ScrollView> _list;
};
