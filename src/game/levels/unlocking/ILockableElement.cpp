#include "game/levels/unlocking/ILockableElement.h"

#include "kit/player/PlayerSettings.h"

bool ILockableElement::IsTutorialShown(UnLockElementType element, PlayerSettings& player) const
{
    return player.IsGameElementTutorialShown(EnumName(element));
}
