#include "app/composition/Composition.h"
#include "base/files/TemporaryFolder.h"
#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "engine/nodes/Scene.h"
#include "engine/preferences/Preferences.h"
#include "engine/resources/ResourceFolder.h"
#include "engine/tweens/Tweens.h"
#include "FrameFixture.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/ControlSound.h"
#include "kit/sound/PlayerSoundController.h"

#include <filesystem>
#include <set>

namespace
{
using enum AudioName;

class SoundManagerTest : public FrameFixture
{
protected:
    SoundManagerTest()
    {
        ExceptionLog::Clear();
        Services.BindInstance(Time);
        Services.BindInstance(LifeCycle);
        Services.BindInstance(Saved);
        Services.BindInstance(Output);
        Services.Bind<PacksConfig>();
        Services.Bind<AppAnalytics>();
        Services.Bind<PlayerSettings>();
        InstallSounds(Services);
        Dbg::SetupLoggerEnabled(true);
        Dbg::SetWriter([this](LogLevel, const std::string& text) { Log += text; });
    }

    ~SoundManagerTest() override
    {
        Dbg::SetWriter({});
        Dbg::SetupLoggerEnabled(false);
    }

    void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 0.1f)
        {
            Step(0.1);
            Moves.Update(0.1f);
        }
    }

    std::string Log;
    Tweens Moves;
    TemporaryFolder Folder;
    Preferences Saved{Folder.Path() / "player.dat"};
    AppLifeCycleController LifeCycle;
    Audio Output{Time, ResourceFolder() / "sounds"};
    Container Services{"Test"};
};
}

TEST(SoundTableTest, NamesEverySoundOnce)
{
    std::set<AudioName> names;
    for (const SoundRecord& sound : SoundTable())
    {
        EXPECT_TRUE(names.insert(sound.Name).second) << EnumName(sound.Name) << " has two lines";
        EXPECT_TRUE(std::filesystem::exists(ResourceFolder() / "sounds" / (std::string(sound.File) + ".ogg")))
            << EnumName(sound.Name) << " has no file " << sound.File;
    }
    for (const AudioName name : EnumValues<AudioName>())
        EXPECT_TRUE(names.contains(name)) << EnumName(name) << " has no line in the table of sounds";
}

TEST_F(SoundManagerTest, MusicFollowsItsSettingAndThePlace)
{
    Services.Start();
    auto& sounds = Services.Get<SoundManager>();
    auto& controller = Services.Get<PlayerSoundController>();
    EXPECT_TRUE(sounds.IsAudible(MainThemeMusic));
    EXPECT_FALSE(sounds.IsAudible(DepthSecretsAmbient));

    sounds.ChangeSound({0.3f, Ease::Linear, MainThemeMusic, DepthSecretsAmbient});
    Run(0.5f);
    EXPECT_FALSE(sounds.IsAudible(MainThemeMusic));
    EXPECT_TRUE(sounds.IsAudible(DepthSecretsAmbient));

    controller.SetEnableMusic(false);
    EXPECT_FALSE(sounds.IsAudible(DepthSecretsAmbient));
    LifeCycle.NotifyPause(true);
    LifeCycle.NotifyPause(false);
    sounds.ChangeSound({0.3f, Ease::Linear, DepthSecretsAmbient, MainThemeMusic});
    Run(0.5f);
    EXPECT_FALSE(sounds.IsAudible(MainThemeMusic));
    EXPECT_FALSE(sounds.IsAudible(DepthSecretsAmbient));

    controller.SetEnableMusic(true);
    EXPECT_TRUE(sounds.IsAudible(DepthSecretsAmbient));
    EXPECT_FALSE(sounds.IsAudible(MainThemeMusic));
}

TEST_F(SoundManagerTest, SoundsFadeAndFollowTheirSetting)
{
    auto& sounds = Services.Get<SoundManager>();
    auto& controller = Services.Get<PlayerSoundController>();
    sounds.PlaySound(RouletteWheelSpin, 0.2f, Ease::Linear);
    Run(0.3f);
    EXPECT_TRUE(sounds.IsAudible(RouletteWheelSpin));
    LifeCycle.NotifyPause(true);
    EXPECT_FALSE(sounds.IsAudible(RouletteWheelSpin));
    LifeCycle.NotifyPause(false);
    sounds.StopSound(RouletteWheelSpin, 0.2f, Ease::Linear);
    Run(0.4f);
    EXPECT_FALSE(sounds.IsAudible(RouletteWheelSpin));

    controller.SetEnableSounds(false);
    sounds.PlaySound(WordMatch);
    sounds.PlaySound(RouletteWheelSpin, 0.2f, Ease::Linear);
    Run(0.4f);
    EXPECT_FALSE(sounds.IsAudible(WordMatch));
    EXPECT_FALSE(sounds.IsAudible(RouletteWheelSpin));
}

TEST_F(SoundManagerTest, UnknownSoundsAndIndicesAreOnlyLogged)
{
    auto& sounds = Services.Get<SoundManager>();
    ArrayAudioPlayer& letters = sounds.GetArrayAudioPlayer(ArrayAudioPlayerName::SelectCharacter);
    letters.PlaySoundByIndex(2);
    EXPECT_TRUE(sounds.IsAudible(SelectCharacter3));
    EXPECT_EQ(Log, "");
    letters.PlaySoundByIndex(7);
    letters.PlaySoundByIndex(-1);
    EXPECT_NE(Log.find("out of range"), std::string::npos);
    sounds.PlaySound(AudioName(154));
    EXPECT_NE(Log.find("Can't find Audio Player with AudioName - 154."), std::string::npos) << Log;
}

TEST_F(SoundManagerTest, ControlsPlayTheirSoundWhenUsed)
{
    Scene scene(Services, {1080, 1920});
    Node& button = scene.Root().AddNode("button");
    button.Add<Button>();
    button.Add<ButtonAudioController>(WordMatch);
    Node& toggle = scene.Root().AddNode("toggle");
    toggle.Add<Toggle>();
    toggle.Add<ToggleAudioController>(Shuffle);
    scene.Create(scene.Root());
    auto& sounds = Services.Get<SoundManager>();
    EXPECT_FALSE(sounds.IsAudible(WordMatch));
    button.Find<Button>()->Click();
    EXPECT_TRUE(sounds.IsAudible(WordMatch));
    toggle.Find<Toggle>()->SetOn(true);
    EXPECT_TRUE(sounds.IsAudible(Shuffle));
    EXPECT_TRUE(ExceptionLog::Entries().empty());
}
