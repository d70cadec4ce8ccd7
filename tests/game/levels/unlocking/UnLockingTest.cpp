#include "engine/nodes/Scene.h"
#include "game/hints/HintElementUnLocker.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/unlocking/UnLockerConfig.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/config/ConfigurationFixture.h"
#include "kit/config/gates/SoftLaunchMechanicType.h"

#include <set>

namespace
{
// Writes down what it is told.
struct TestElement : Object, ILockableElement
{
    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override
    {
        Confirm = onTutorialConfirm;
        Seen += "tutorial ";
        return true;
    }
    void Unlock() override { Seen += "open "; }
    void ShowLocked(int level) override { Seen += "locked" + std::to_string(level) + " "; }
    void LockBack(int level) override { Seen += "hidden" + std::to_string(level) + " "; }

    std::string Take() { return std::exchange(Seen, ""); }

    std::string Seen;
    Callback<bool> Confirm;
};

class UnLockingTest : public ConfigurationFixture
{
protected:
    void StartWith(const std::string& records)
    {
        Texts.Set("Configs/unlock_game_elements_config", R"({"version":"1.0.0","config":[{)" + records + "}]}");
        Install();
        Services->Bind<LevelEvents>();
        Services->Bind<TutorialsController>();
        Services->Bind<UnLockerController>();
        Services->Start();
        Steps(3);
    }

    // What the element is told when a level starts.
    std::string AtLevel(int level)
    {
        Get<PlayerSettings>().TotalLevelId = level;
        Get<LevelEvents>().OnLevelStart(nullptr);
        return Element.Take();
    }

    TestElement Element;
};
}

TEST_F(UnLockingTest, AnElementShowsOpensAndStaysOpen)
{
    StartWith(R"("Crab":{"LockedShow":3,"UnLockedShow":5,"TutorialPriority":-1})");
    Scene scene(*Services, {1080, 1920});
    Node& node = scene.Root().AddNode("Crab");
    node.Add<ElementUnLocker>(
            UnLockElementType::Crab, Ref<ILockableElement>(&Element), UnLockerUpdateEvent::OnLevelStart)
        .SetTutorial(ShowTutorialEventType::OnWordFound);
    scene.Create(node);

    for (const auto& [level, told] :
         {std::pair(2, "hidden5 "), {3, "locked5 "}, {4, "locked5 "}, {5, "open "}, {1, "open "}})
        EXPECT_EQ(AtLevel(level), told) << level;

    auto& tutorials = Get<TutorialsController>();
    tutorials.ShowTutorial(ShowTutorialEventType::OnWordFound, false);
    EXPECT_EQ(Element.Take(), "tutorial ");
    Element.Confirm(false);
    EXPECT_FALSE(tutorials.HasAnyActiveTutorial());
    AtLevel(6);
    EXPECT_FALSE(tutorials.HasAnyTutorial(ShowTutorialEventType::OnWordFound));

    Get<PlayerSettings>().LocaleName = "de";
    EXPECT_EQ(AtLevel(1), "hidden5 ");
}

TEST_F(UnLockingTest, EveryElementHasARecordAndAPriorityOfItsOwn)
{
    Install();
    Services->Start();
    const auto& config = Get<GameElementsUnlockRemoteConfig>();
    std::set<int> priorities;
    for (const UnLockElementType element : EnumValues<UnLockElementType>())
    {
        const UnLockerConfig* record = config.Find(element);
        ASSERT_TRUE(record) << EnumName(element);
        EXPECT_TRUE(priorities.insert(record->TutorialPriority).second) << EnumName(element);
        EXPECT_TRUE(record->Softlaunch.empty() || TryParseEnum<SoftLaunchMechanicType>(record->Softlaunch));
    }
    EXPECT_EQ(config.GetConfigData().Count(), priorities.size());
}
