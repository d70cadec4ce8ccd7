#pragma once

#include "base/objects/Object.h"

#include <string>

class AppAnalytics;
class DialogsManager;
class MeaningWordsController;

// Opens the meaning of a word, wherever the player taps on one.
class WordDescriptionOpener : public Object
{
public:
    WordDescriptionOpener(DialogsManager& dialogs, MeaningWordsController& meanings, AppAnalytics& analytics)
        : _dialogs(dialogs),
          _meanings(meanings),
          _analytics(analytics)
    {
    }

    // False if there is no server with meanings and this machine has none in the player's language.
    bool CanOpen() const;
    // The place is "game" or "dictionary".
    void Open(const std::string& place, const std::string& word);

private:
    DialogsManager& _dialogs;
    MeaningWordsController& _meanings;
    AppAnalytics& _analytics;
};
