#pragma once

#include "engine/drawing/pictures/Pictures.h"
#include "engine/drawing/text/Fonts.h"
#include "engine/input/PointerInput.h"
#include "engine/input/TextInput.h"
#include "engine/tweens/Tweens.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/LevelInfo.h"
#include "game/levels/LevelsFixture.h"
#include "game/play/judging/IWordJudge.h"
#include "game/play/wheel/CombineCharacterController.h"
#include "game/play/wheel/Wheel.h"
#include "game/play/wheel/zones/CombineCharacterMath.h"
#include "game/play/wheel/zones/WordWheelConfig.h"
#include "game/play/word/SelectedWordController.h"

// The wheel's configuration as it comes with the game.
struct PackagedWheelConfig : WordWheelRemoteConfig
{
    PackagedWheelConfig()
    {
        const Json document =
            Json::Parse(TextResources(ResourceFolder() / "documents.pack").LoadText("Configs/" + Name()));
        ReadConfig(document.At("config"));
        CommitConfig();
    }
};

struct WheelLevel : LevelInfo
{
    WheelLevel(ChosenLevel& chosen, const RemoteValues& config, Random& random)
        : LevelInfo(chosen, chosen, config, random)
    {
    }
    bool IsTutorialLevel() const override { return IsTutorial; }
    bool IsCrossword() const override { return IsDive; }
    bool HasWordInDictionary(const std::string&) const override { return false; }
    void SaveLevelInfoState() override {}
    bool IsReopen() const override { return false; }
    std::vector<std::string> LoadWords(const std::string&, std::string&) override { return {}; }
    std::optional<LevelInfoState> TryLoadLevelInfoState() override { return {}; }

    bool IsTutorial = false;
    bool IsDive = false;
};

// Moves a finger across the wheel, frame by frame. Every word gets the same verdict.
class WheelFixture : public LevelsFixture, public IWordJudge
{
protected:
    WheelFixture()
    {
        Services.BindInstance(Time);
        Services.BindInstance(Analytics);
        Services.BindInstance(Chance);
        Services.BindInstance(Art);
        Services.BindInstance(Letters);
        Services.BindInstance(Input);
        Services.BindInstance(Finger);
        Services.BindInstance(Events);
        Services.BindInstance<WordWheelRemoteConfig>(Measures);
        Services.BindInstance<WheelFixture, IWordJudge>(*this);
        Services.Bind<TextInput>();
        auto& pool = Stage.Root().AddNode("Pool").Add<GameEntitiesPool>();
        Services.BindInstance(pool);
        InstallWheel(Services, Panel, Strip, pool);
        Frame();
    }

    void Frame(float seconds = 1 / 60.f)
    {
        Time.BeginFrame(seconds);
        Finger.Dispatch(Stage);
        Stage.Start();
        Stage.Update(seconds);
        Moves.Update(seconds);
        Stage.LateUpdate();
        Stage.Layout();
        Stage.EndFrame();
    }

    void StartLevel(std::u32string letters)
    {
        Level.Characters = std::move(letters);
        Events.OnLevelStart(&Level);
        Frame();
    }

    CombineCharacterController& Wheel() { return Services.Get<CombineCharacterController>(); }
    SelectedWordController& Word() { return Services.Get<SelectedWordController>(); }
    Vec2 PlaceOf(size_t letter) { return Wheel().BoardCharacter().at(letter)->GetNode().WorldPosition(); }

    SelectWordResult OnWordSelected(IWordController& word, bool) override
    {
        Words.push_back(word.GetWord());
        if (IsBroken)
            throw std::runtime_error("no answer");
        word.ReleaseCharacters(Answer);
        return Answer;
    }

    Tweens Moves;
    Pictures Art{ResourceFolder()};
    Fonts Letters{ResourceFolder() / "fonts"};
    InputController Input;
    PointerInput Finger{Input};
    LevelEvents Events;
    PackagedWheelConfig Measures;
    WheelLevel Level{Chosen, Config, Chance};
    Container Services{"Test"};
    Scene Stage{Services, {1080, 1920}};
    Node& Panel = Stage.Root().AddNode("Panel", Place::Bottom({1080, 816}));
    Node& Strip = Stage.Root().AddNode("Strip", Place::Bottom({1000, 96}, 836));

    SelectWordResult Answer = SelectWordResult::NotFound;
    bool IsBroken = false;
    std::vector<std::string> Words;
};
