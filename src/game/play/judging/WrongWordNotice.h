#pragma once

#include "base/objects/Object.h"
#include "game/play/judging/SelectWordResult.h"

#include <string>

class DialogsManager;
class GameplayController;
class LocalizationUtils;

// Tells a player who insists on a wrong word that it does not count.
class WrongWordNotice : public Object
{
public:
    WrongWordNotice(GameplayController& gameplay, DialogsManager& dialogs, const LocalizationUtils& texts);

private:
    void OnWordFound(SelectWordResult result, const std::string& word);

    DialogsManager& _dialogs;
    const LocalizationUtils& _texts;
    std::string _lastTriedWord;
    int _lastTriedWordCount = 0;
};
