#include "game/daily/starday/level/StarDayLevelViews.h"

#include "engine/controls/ClickArea.h"
#include "engine/tweens/Tweens.h"
#include "game/tutorials/GameElementTutorial.h"
#include "kit/effects/AppearCounterAnimator.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float StarCounterSeconds = 0.3f;
// Beyond the right edge of the screen.
constexpr Vec2 StarCounterHidePosition{320, 0};
// The counter's place on a phone, measured from the middle of the screen.
constexpr float StarCounterX = 324;

constexpr float GlitterHeaderHeight = 232;
constexpr float GlitterFadeSeconds = 0.3f;
// The glitter starts a little outside the screen.
constexpr float ParticlesOffsetFromScreen = 0.4f * WorldUnit;

// Updated only 15 times a second to save work, because the glitter drifts for a whole day.
class SlowGlitterView : public ParticleView
{
public:
    using ParticleView::ParticleView;

    void OnUpdate(float seconds) override
    {
        _seconds += seconds;
        if (_seconds >= 0.066f)
            ParticleView::OnUpdate(std::exchange(_seconds, 0.f));
    }

private:
    float _seconds = 0;
};
}

CharacterStarDayHintView& CharacterStarDayHintView::Build(Node& parent)
{
    Node& root = parent.AddNode("Starfish", Place::Center({100, 100}));
    AddImage(root, Place::Stretch({-0.3f, -0.3f}, {1.3f, 1.3f}), "glyphs/glow", Colors::Glow);
    AddImage(root, Place::Fill(), "icons/hint-starfish");
    return root.Add<CharacterStarDayHintView>();
}

void CharacterStarDayHintView::Setup(Vec2 cellSize, float startAngle, float startScale)
{
    GetNode().SetPlace(Place::Center(cellSize));
    GetNode().SetLayer(Layer::Default, 1);
    GetNode().SetRotation(startAngle);
    GetNode().SetScale(startScale);
}

DailyMechanicCounterView& DailyMechanicCounterView::Build(Node& parent)
{
    Node& root = parent.AddNode("StarfishCounter", Place::Center({104, 104}));
    auto& view = root.Add<DailyMechanicCounterView>();
    view._backgroundIcon = AddImage(root, Place::Fill(), "panels/round-button");
    view._mechanicImage = AddImage(root, Place::Center({76, 76}, {0, 4}), "");
    view._counterPanel = AddChip(root, Place::Center({}, {0, -60}), ChipKind::Kelp, "");
    root.Add<ClickArea>().OnClick.Add(&view, &DailyMechanicCounterView::OnClick);
    view._counterAnimator = root.Add<AppearCounterAnimator>(Vec2{}, StarCounterHidePosition, StarCounterSeconds);
    view._tutorial = GameElementTutorial::AddTo(root, StarCounterX, "EventMechanics.Tutorial.SeaStar");
    return view;
}

void DailyMechanicCounterView::Setup(std::string mechanicSprite, const DailyMechanicSounds& sounds)
{
    _mechanicImage->SetPicture(std::move(mechanicSprite));
    _counterSounds = sounds;
    GetNode().SetPosition(StarCounterHidePosition);
}

void DailyMechanicCounterView::SwitchDailyMechanicView()
{
    _backgroundIcon->SetColor(Colors::Violet);
    _counterPanel->GetNode().SetActive(false);
}

void DailyMechanicCounterView::SwitchInventoryView(int itemsCount)
{
    _backgroundIcon->SetColor(Colors::White);
    _counterPanel->GetNode().SetActive(true);
    SetItemsCount(itemsCount);
}

void DailyMechanicCounterView::SetItemsCount(int itemsCount)
{
    _counterPanel->SetText(std::to_string(itemsCount));
}

Sequence DailyMechanicCounterView::ShowCounter()
{
    Sequence showing;
    return showing
        .AppendCallback(
            this, [](DailyMechanicCounterView& self) { self.Sounds().PlaySound(self._counterSounds.CounterIn); })
        .Append(_counterAnimator->GetShowAnimation());
}

Sequence DailyMechanicCounterView::HideCounter()
{
    Sequence hiding;
    return hiding
        .AppendCallback(
            this, [](DailyMechanicCounterView& self) { self.Sounds().PlaySound(self._counterSounds.CounterOut); })
        .Append(_counterAnimator->GetHideAnimation());
}

Tween DailyMechanicCounterView::DecreaseCounter(int startItemsAmount, int itemsAmount)
{
    return Tween::Value(
        this, startItemsAmount, itemsAmount, StarCounterSeconds, &DailyMechanicCounterView::SetItemsCount);
}

void DailyMechanicCounterView::ShowTutorial(Phrase tutorialMessage, Callback<> onClick)
{
    _onTutorialClick = std::move(onClick);
    _tutorial->SetTutorialMessage(std::move(tutorialMessage));
    _tutorial->ShowTutorial({this, &DailyMechanicCounterView::OnClick});
}

void DailyMechanicCounterView::HideTutorial()
{
    _onTutorialClick = {};
    _tutorial->HideTutorial();
}

DailyMechanicEffectScreen& DailyMechanicEffectScreen::Build(Node& parent)
{
    Node& root = parent.AddNode("StarDayGlitter");
    root.SetTouchable(false);
    auto& screen = root.Add<DailyMechanicEffectScreen>();
    screen._particles = root.AddNode("Particles")
                            .Add<SlowGlitterView>(ParticleStyle{
                                .Rate = 5,
                                .Life{3, 5},
                                .Speed{6, 20},
                                .Direction{60, 120},
                                .Size{24, 52},
                                .EndScale = 0.7f,
                                .Spin{-20, 20},
                                .FadeIn = 0.4f,
                                .FadeOut = 0.5f});
    screen._particles->SetColor(Colors::Glow.WithAlpha(0.6f));
    return screen;
}

void DailyMechanicEffectScreen::Setup(std::string sprite)
{
    ParticleStyle style = _particles->Style();
    style.Picture = std::move(sprite);
    _particles->SetStyle(std::move(style));
    SetHeaderHeight(GlitterHeaderHeight);
    _particles->Play();
}

void DailyMechanicEffectScreen::OnSetup()
{
    GetNode().SetOpacity(1);
}

void DailyMechanicEffectScreen::OnReset()
{
    Tweens::Kill(this);
    _particles->Stop();
    _particles->Clear();
}

void DailyMechanicEffectScreen::EnableHeader()
{
    MoveHeader(GlitterHeaderHeight, 1);
}

void DailyMechanicEffectScreen::DisableHeader()
{
    MoveHeader(0, GlitterFadeSeconds);
}

Tween DailyMechanicEffectScreen::HideScreenAnimate()
{
    return Tween::Fade(this, 0, GlitterFadeSeconds);
}

void DailyMechanicEffectScreen::MoveHeader(float height, float seconds)
{
    Tweens::Kill(this);
    Tween::Value(this, _headerHeight, height, seconds, &DailyMechanicEffectScreen::SetHeaderHeight).SetTag(this);
}

void DailyMechanicEffectScreen::SetHeaderHeight(float height)
{
    _headerHeight = height;
    ParticleStyle style = _particles->Style();
    style.ShapeSize = GetNode().Size() + Vec2{ParticlesOffsetFromScreen, ParticlesOffsetFromScreen - height};
    style.ShapeOffset = {0, -height / 2};
    _particles->SetStyle(std::move(style));
}
