#pragma once

#include <string>
#include <vector>

// Chooses the next level of one mode.
class ILevelSelectService
{
public:
    virtual ~ILevelSelectService() = default;
    // Empty when no script has an answer.
    virtual std::string ResolveNextLevel() = 0;
};

// May change the words of a level for this player.
class ILevelPostProcessService
{
public:
    virtual ~ILevelPostProcessService() = default;
    // Also tells in isEnabled whether a script has processed the words.
    virtual std::vector<std::string> ProcessWords(
        const std::string& levelId, const std::vector<std::string>& words, bool& isEnabled) = 0;
};
