#include "game/dive/DepthSecretsPlayerSettings.h"

void DepthSecretsPlayerSettings::ResetLevelOpened()
{
    IsLevelOpened.Delete();
    BoardState = "";
    BoardModel = "";
}
