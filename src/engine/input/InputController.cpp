#include "engine/input/InputController.h"

#include <algorithm>

void InputController::Lock(const Object& locker, std::string_view name)
{
    const auto isSame = [&](const Locker& other) { return other.Owner == &locker; };
    if (std::none_of(_lockers.begin(), _lockers.end(), isSame))
        _lockers.push_back({locker, std::string(name)});
}

void InputController::Unlock(const Object& locker)
{
    std::erase_if(_lockers, [&](const Locker& other) { return other.Owner == &locker; });
}

void InputController::ForceUnlock()
{
    _lockers.clear();
}

bool InputController::IsLocked() const
{
    return std::any_of(_lockers.begin(), _lockers.end(), [](const Locker& locker) { return bool(locker.Owner); });
}

std::vector<std::string> InputController::DescribeLockers() const
{
    std::vector<std::string> result;
    for (const Locker& locker : _lockers)
        if (locker.Owner)
            result.push_back(locker.Name + " (" + std::to_string(locker.Frames) + " frames)");
    return result;
}

void InputController::CountFrame()
{
    std::erase_if(_lockers, [](const Locker& locker) { return !locker.Owner; });
    for (Locker& locker : _lockers)
        ++locker.Frames;
}
