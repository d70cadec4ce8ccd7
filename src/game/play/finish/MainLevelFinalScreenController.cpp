#include "game/play/finish/MainLevelFinalScreenController.h"

#include "base/random/Random.h"
#include "base/text/Format.h"
#include "base/text/Split.h"
#include "engine/input/InputController.h"
#include "game/config/RemoteValues.h"
#include "game/player/PlayerSettings.h"
#include "game/texts/LocalizationUtils.h"
#include "game/widgets/Buttons.h"

namespace
{
constexpr float FadeSeconds = 0.2f;
// For the whole ring.
constexpr float RingSeconds = 4;
// How long the short version stands.
constexpr float SecondsToRead = 1;
}

MainLevelFinalScreenController& MainLevelFinalScreenController::Build(Node& parent)
{
    Node& root = parent.AddNode("FinalScreen");
    auto& screen = root.Add<MainLevelFinalScreenController>();
    AddImage(root, Place::Fill(), "scenes/sky-cheer");
    AddImage(root, Place::Top({2900, 2900}, -1010), "scenes/rays");
    AddImage(root, Place::BottomRow(550), "scenes/sea-cheer");
    AddImage(root, Place::BottomRow(180), "scenes/sand-strip");

    screen._ring = AddRing(root, Place::Top({312, 312}, 284), RingKind::Medal);
    screen._packPicture = AddImage(screen._ring->GetNode(), Place::Center({170, 170}), "");
    screen._congratulation = AddLabel(root, Place::Top({960, 130}, 650), Style::Cheer);
    screen._packProgress = AddLabel(root, Place::Top({960, 60}, 770), Style::Body, "", Colors::TextOnSky);
    screen._continue =
        AddButton(root, Place::Bottom({680, 168}, 264), Coral, "Level.Title", {.Picture = "glyphs/play"});
    screen._continue->GetNode().SetName("ContinueButton");
    screen._continue->OnClick.Add(&screen, &MainLevelFinalScreenController::Continue);
    root.SetActive(false);
    return screen;
}

void MainLevelFinalScreenController::Construct(
    PlayerSettings& player, const PacksConfig& packs, const LocalizationUtils& texts, const RemoteValues& config,
    InputController& input, Random& random)
{
    _player = &player;
    _packs = &packs;
    _texts = &texts;
    _config = &config;
    _input = &input;
    _random = &random;
}

Sequence MainLevelFinalScreenController::PlayLevelCompleteAnimation(Callback<> onContinue)
{
    _onContinue = std::move(onContinue);
    _input->Lock(*this);
    ShowTexts();
    _continue->GetNode().SetActive(false);
    GetNode().SetActive(true);
    GetNode().SetOpacity(0);

    const float levels = float(_packs->Packs.at(size_t(_player->PackId())).LevelsCount);
    const float progress = std::min(float(_player->LevelInPackId()) / levels, 1.f);
    _ring->SetValue(0);
    Sequence sequence;
    sequence.Append(Tween::Fade(this, 1, FadeSeconds)).Append(_ring->MoveTo(progress, RingSeconds, 1));
    if (_player->TotalLevelId < _config->FirstLevelAutoStart())
        sequence.AppendInterval(SecondsToRead).AppendCallback(this, &MainLevelFinalScreenController::Continue);
    else
        sequence.AppendCallback(this, &MainLevelFinalScreenController::ShowButton);
    return sequence;
}

void MainLevelFinalScreenController::ShowTexts()
{
    const int level = _player->TotalLevelId;
    const int packId = _player->PackId();
    const PackConfig& pack = _packs->Packs.at(size_t(packId));
    const auto phrases = Split(_texts->LocalizedString("Dialog.Final.DelightPhrases"), ";");
    _congratulation->SetText(
        level == 1 ? _texts->LocalizedString("Dialog.Final.DelightPhrases.Tutorial")
                   : std::string(phrases.at(size_t(_random->Range(0, int(phrases.size()))))));
    _packProgress->SetText(
        _texts->LocalizedString(Format("Pack{0}.Title", packId)) + " · " +
        _texts->LocalizedString("Dialog.Final.PackProgress", _player->LevelInPackId(), pack.LevelsCount));
    _packPicture->SetPicture(pack.IconSprite);
    _continue->Find<ButtonLook>()->SetText({"Level.Title", level + 1});
}

void MainLevelFinalScreenController::ShowButton()
{
    _continue->GetNode().SetActive(true);
    _input->Unlock(*this);
}

void MainLevelFinalScreenController::Continue()
{
    if (!_onContinue)
        return;
    _input->Lock(*this);
    Tween::Fade(this, 0, FadeSeconds).OnComplete(this, &MainLevelFinalScreenController::OnFaded);
}

void MainLevelFinalScreenController::OnFaded()
{
    const Callback<> onContinue = std::exchange(_onContinue, {});
    Hide();
    onContinue();
}

void MainLevelFinalScreenController::Hide()
{
    _onContinue = {};
    _input->Unlock(*this);
    GetNode().SetActive(false);
}
