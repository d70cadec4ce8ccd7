#include "game/daily/starday/DailyMechanicsGameManager.h"

#include "game/daily/starday/finish/EventStateController.h"
#include "game/daily/starday/level/StarDayMechanicGameAnimator.h"
#include "game/daily/starday/level/StarDayMechanicGameController.h"
#include "game/levels/LevelEvents.h"
#include "game/play/judging/GameplayController.h"

void BaseGameDailyMechanic::Construct()
{
    _gameplay->OnCharacterOpen.Add(this, &BaseGameDailyMechanic::OnCharacterOpen);
    _events->OnLevelStart.Add(this, &BaseGameDailyMechanic::OnLevelStart);
    _events->OnLevelComplete.Add(this, &BaseGameDailyMechanic::OnLevelComplete);
    _events->OnLevelClear.Add(this, &BaseGameDailyMechanic::OnLevelClear);
}

void InstallDailyMechanics(Container& services, Node& gamePanel, Node& finalScreen)
{
    // At the right end of the strip of chosen letters, left of the button of an event.
    Node& counterAnchor =
        gamePanel.FindNode("Layout/BoardArea")->AddNode("StarDayCounterAnchor", Place::BottomRight({88, 88}, 172, 32));
    Node& root = gamePanel.AddNode("StarDay");
    auto& animator = root.Add<StarDayMechanicGameAnimator>(counterAnchor, gamePanel);
    auto& starDay = root.Add<StarDayMechanicGameController>(animator, root.Add<StarDayMechanicMusic>());
    services.BindInstance(root.Add<DailyMechanicsGameManager>(std::vector<Ref<BaseGameDailyMechanic>>{starDay}));
    services.BindInstance(EventStateController::AddTo(*finalScreen.FindNode("ContinueButton")));
}
