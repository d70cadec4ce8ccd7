#include "app/composition/Room.h"
#include "game/hints/NoMoneyHintBehaviourRemoteConfig.h"
#include "game/hints/RVCellHintRemoteConfig.h"
#include "kit/config/documents/IJsonConfig.h"

namespace
{
void InstallHintsForGame(Container& game)
{
    game.Bind<NoMoneyHintBehaviourRemoteConfig, IJsonConfig>();
    game.Bind<RVCellHintRemoteConfig, IJsonConfig>();
}
}

Room HintsRoom()
{
    return {.ForGame = InstallHintsForGame};
}
