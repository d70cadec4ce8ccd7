#include "game/levels/unlocking/GameElements.h"

#include "game/levels/unlocking/UnLockerConfig.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/player/PlayerSettings.h"

const UnLockerConfig* GameElements::Find(UnLockElementType element) const
{
    return IsOff(element) ? nullptr : _config->Find(element);
}

bool GameElements::IsOff(UnLockElementType element) const
{
    const UnLockerConfig* record = _config->Find(element);
    const auto mechanic =
        record && !record->Softlaunch.empty() ? TryParseEnum<SoftLaunchMechanicType>(record->Softlaunch) : std::nullopt;
    return mechanic && !_gates->IsUnlocked(*mechanic);
}

bool GameElements::IsReached(UnLockElementType element) const
{
    const UnLockerConfig* record = Find(element);
    return record && record->OpensAt(_player->TotalLevelId);
}

bool GameElements::IsOpen(UnLockElementType element) const
{
    return !IsOff(element) && _player->IsGameElementUnLock(EnumName(element));
}
