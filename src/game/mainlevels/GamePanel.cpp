#include "game/mainlevels/GamePanel.h"

#include "engine/layout/LayoutElement.h"
#include "engine/layout/LineGroup.h"
#include "engine/layout/SafeArea.h"
#include "game/daily/level/DailyLevelGameController.h"
#include "game/daily/starday/DailyMechanicsGameManager.h"
#include "game/dive/level/DepthSecretsGameController.h"
#include "game/events/buttons/ScheduleEventsButtonController.h"
#include "game/events/letters/EventMechanicsLayout.h"
#include "game/hints/HintController.h"
#include "game/hints/HintsPanel.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/mainlevels/finish/FinalScreenFeatures.h"
#include "game/mainlevels/finish/MainLevelFinalScreenController.h"
#include "game/mainlevels/MainGameController.h"
#include "game/mainlevels/MainLevelPlayerSettings.h"
#include "game/mainlevels/MainLevelProgress.h"
#include "game/mainlevels/MainLevelReports.h"
#include "game/play/board/OpenedCharactersProcessor.h"
#include "game/play/board/WordHighlighter.h"
#include "game/play/board/WordsBoardController.h"
#include "game/play/board/WordsListController.h"
#include "game/play/combo/ComboController.h"
#include "game/play/combo/ComboEffectView.h"
#include "game/play/combo/ComboNotificationView.h"
#include "game/play/extras/BonusWordsController.h"
#include "game/play/extras/BonusWordsProgressView.h"
#include "game/play/facts/MainLevelFactsList.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/FoundWordsCounter.h"
#include "game/play/judging/GameplayController.h"
#include "game/play/judging/WordReports.h"
#include "game/play/judging/WrongWordNotice.h"
#include "game/play/LevelEventForwarder.h"
#include "game/play/LevelPlayTime.h"
#include "game/play/LevelStartDialogs.h"
#include "game/play/meanings/DictionaryButtonView.h"
#include "game/play/panel/AdBannerPanel.h"
#include "game/play/panel/ControlPanel.h"
#include "game/play/panel/GameHeader.h"
#include "game/play/panel/LevelStatisticsView.h"
#include "game/play/scenery/LevelScenery.h"
#include "game/play/wheel/CombineCharacterController.h"
#include "game/play/wheel/CombineCharacterShuffleButtonView.h"
#include "game/play/wheel/Wheel.h"
#include "game/play/wheel/zones/CombineCharacterDataService.h"
#include "game/quests/buttons/GameScreenQuestsButtonView.h"
#include "game/rewards/roulette/RouletteGameButtonView.h"
#include "game/screens/router/RouterView.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/coins/CoinCountView.h"

namespace
{
// Below the header, and above the strip of chosen letters.
constexpr Insets BoardMargins{40, 232, 40, 152};

void BuildBoard(Node& area, Container& services)
{
    Node& board = area.AddNode("Board", Place::Stretch({0, 0}, {1, 1}, BoardMargins));
    services.BindInstance(board.Add<WordsListController>());
    services.BindInstance(board.Add<WordsBoardController>());
    services.BindInstance(area.Add<ComboEffectView>());
    services.BindInstance(ComboNotificationView::Build(area, Place::BottomRow(BoardMargins.Bottom)));
    auto& statistics = LevelStatisticsView::Build(area, Place::BottomRow(96, 20, 40, 40));
    statistics.GetNode().Add<ElementUnLocker>(
        UnLockElementType::GameScreenStatisticText, statistics, UnLockerUpdateEvent::OnLevelStart);
    // Added after the views above, so that the letters of the next word cover what is still fading out there.
    LevelEventButtons::Build(area.AddNode("Strip", Place::BottomRow(96, 20, 40, 40)));
    services.BindInstance(RouletteGameButtonView::Build(area, Place::BottomLeft({88, 88}, 40, 24)));
    GameScreenQuestsButtonView::Build(area, Place::BottomLeft({88, 88}, 156, 24));

    Node& lastWord = area.AddNode("LastWord");
    auto& highlighter = lastWord.Add<WordHighlighter>();
    lastWord.Add<ElementUnLocker>(
        UnLockElementType::GameScreenLastWordHighLight, highlighter, UnLockerUpdateEvent::OnLevelStart);
}

Node& BuildLayout(Node& parent, Container& services)
{
    Node& layout = parent.AddNode("Layout");
    layout.Add<VerticalGroup>(LineSettings{.FillsAcross = true});
    layout.AddNode("SafeArea", Place::Top({})).Add<SafeAreaTop>();
    Node& area = layout.AddNode("BoardArea");
    area.Add<LayoutElement>(LayoutOptions{.MinHeight = 0, .Share = 1});
    BuildBoard(area, services);
    services.BindInstance(ControlPanel::Build(layout));
    AdBannerPanel::Build(layout);
    return layout;
}

GameEntitiesPool& BuildPool(Node& parent, Container& services)
{
    auto& pool = parent.AddNode("Entities").Add<GameEntitiesPool>();
    pool.AddTemplate<WordController>({.InitialSize = 12});
    pool.AddTemplate<WordCharacterController>({.InitialSize = 40});
    services.BindInstance(pool);
    return pool;
}

void AddShuffleButton(Node& controls)
{
    auto& view = CombineCharacterShuffleButtonView::Build(controls, Place::Top({120, 120}, 540, -432));
    view.GetNode().Add<ElementUnLocker>(
        UnLockElementType::GameScreenShuffleButton, view, UnLockerUpdateEvent::OnLevelStart);
}

void InstallServices(Container& services)
{
    services.Bind<WordReports>();
    services.Bind<FoundWordsCounter>().Eager();
    services.Bind<WrongWordNotice>().Eager();
    services.Bind<BonusWordsController>().Eager();
    services.Bind<LevelEventForwarder>().Eager();
    services.Bind<LevelStartDialogs>();
    services.Bind<MainLevelProgress>();
    services.Bind<MainLevelPlayerSettings>();
    services.Bind<MainLevelReports>();
    services.Bind<ComboController>().Eager();
    services.Bind<MainLevelFactsList>();
    services.Bind<FinalScreenFeatures>();
}
}

GamePanel& GamePanel::Build(Node& parent)
{
    Container& services = parent.GetContainer()
                              .BindChild<
                                  DailyLevelGameController, CombineCharacterController, GameLevelController,
                                  GameplayController, OpenedCharactersProcessor, WordsListController, HintController,
                                  BonusWordsController, CombineCharacterDataService>("GamePanel", &InstallServices);
    LevelScenery& scenery = LevelScenery::Build(parent);
    scenery.GetNode().SetContainer(services);
    services.BindInstance(scenery);

    Node& root = parent.AddNode("GamePanel");
    root.SetContainer(services);
    auto& panel = root.Add<GamePanel>();
    panel._scenery = scenery.GetNode();
    Node& layout = BuildLayout(root, services);
    Node& strip = *layout.FindNode("BoardArea/Strip");
    panel._strip = strip;
    GameHeader& header = GameHeader::Build(root.AddNode("SafeArea").Add<SafeAreaFitter>().GetNode());
    services.BindInstance(header);
    services.BindInstance(MainLevelFinalScreenController::Build(root));

    services.BindInstance(root.Add<GameLevelController>(header.GetNode(), layout));
    services.BindInstance<GameplayController, IWordJudge>(root.Add<GameplayController>());
    services.BindInstance(root.Add<OpenedCharactersProcessor>());
    root.Add<LevelPlayTime>();
    services.BindInstance(DailyLevelGameController::Build(root, services));
    DepthSecretsGameController::Build(root);
    root.AddNode("MainGame").Add<MainGameController>();

    AddEventMechanics(root, parent.GetContainer());
    GameEntitiesPool& pool = BuildPool(root, services);
    Node& controls = layout.FindInSubtree<ControlPanel>()->Content();
    InstallWheel(services, controls, strip, pool);
    AddShuffleButton(controls);
    InstallHints(services, controls, *header.GetNode().FindInSubtree<CoinCountView>());
    BonusWordsProgressView::Build(controls, {{0.5f, 1}, {0.5f, 1}, {0.5f, 0.5f}, {-432, -120}, {120, 120}});
    DictionaryButtonView::Build(header.GetNode(), Place::Box(176, 64, 112, 112));
    InstallDailyMechanics(services, root, root.FindInSubtree<MainLevelFinalScreenController>()->GetNode());
    RouterView::AddTo(root, RouterElementType::GameLevel);
    return panel;
}

void GamePanel::Construct(DialogsManager& dialogs)
{
    dialogs.SetLevelStrip(*_strip);
}

void GamePanel::OnCovered()
{
    _scenery->SetActive(false);
    _scenery->Find<LevelScenery>()->Show(GameType::Base);
}
