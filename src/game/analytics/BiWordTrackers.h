#pragma once

#include "base/enums/Enum.h"
#include "base/objects/Object.h"

class LevelInfo;

ENUM(WordSelectMode, None = 0, Main = 1, Wrong = 2, AlreadyFound = 3)

// What the trackers know of a level.
struct WordSelectedLevelData
{
};

// Collects the words that the player finds in a level. Calls outside a level are ignored.
class BiWordsSelectedTracker : public Object
{
public:
    void OnLevelStart(const std::string& /*levelId*/) {}
    void OnLevelResume(const std::string& /*levelId*/) {}
    void OnLevelPause() {}
    void OnLevelLeave() {}
    void OnWordFound(const std::string& /*word*/) {}
    void WordWrong() {}
    void DeleteLevelDataById(const std::string& /*levelId*/) {}
};

// Reports every word at once.
class BiWordInstantTracker : public Object
{
public:
    static WordSelectedLevelData CollectLevelData(const LevelInfo&) { return {}; }

    void OnLevelStart(const WordSelectedLevelData&) {}
    void OnLevelResume(const WordSelectedLevelData&) {}
    void OnLevelPause() {}
    void OnLevelLeave() {}
    void OnLevelComplete() {}
    void TrackWordSelect(const std::string&, WordSelectMode) {}
    void DeleteLevelDataById(const std::string& /*levelId*/) {}
};
