#pragma once

#include <string>

namespace Bi
{
// How long each level was really played: in the foreground, over all pauses and runs.
class ILevelTimeTracker
{
public:
    virtual ~ILevelTimeTracker() = default;

    // Follows the focus of the game from now on.
    virtual void Initialize() = 0;
    virtual void OnLevelStart(const std::string& levelId) = 0;
    virtual void OnLevelResume(const std::string& levelId) = 0;
    // Stops the level's clock and keeps its time.
    virtual void OnLevelLeave(const std::string& levelId) = 0;
    // Forgets the level's time.
    virtual void OnLevelEnd(const std::string& levelId) = 0;
    // In seconds.
    virtual float GetLevelPlayTime(const std::string& levelId) = 0;
    virtual void ResetTime(const std::string& levelId) = 0;
    virtual void Release() = 0;

    // In whole seconds; halves are rounded to the nearest even number.
    int GetLevelTimeRounded(const std::string& levelId);
};
}
