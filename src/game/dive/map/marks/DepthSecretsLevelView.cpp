#include "game/dive/map/marks/DepthSecretsLevelView.h"

#include "engine/controls/Button.h"
#include "engine/tweens/Tweens.h"
#include "kit/effects/hand/CursorView.h"
#include "kit/effects/PulseImageEffect.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/PressLook.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float LevelHandFadeTime = 0.3f;
}

DepthSecretsLevelTutorialView& DepthSecretsLevelTutorialView::Build(Node& mark)
{
    Node& pulse = PulseImageEffect::AddTo(mark, Place::Center({152, 152}), "map/node-halo").GetNode();
    pulse.MoveToBack();
    pulse.SetActive(false);
    auto& view = mark.AddNode("Tutorial", Place::Center({}, {44, -72})).Add<DepthSecretsLevelTutorialView>();
    view._pulse = pulse;
    return view;
}

Sequence DepthSecretsLevelTutorialView::ShowTutorial(int loopCycles, float delay)
{
    constexpr float stepTime = 0.5f;
    constexpr float deltaY = 60;

    CursorView& cursor = _pool->GetFromPool<CursorView>(GetNode());
    _cursor = cursor;
    cursor.GetNode().SetPosition({});
    const Sequence hiding = HideTutorial();
    _pulse->SetOpacity(1);
    return Sequence()
        .AppendInterval(delay)
        .AppendCallback(_pulse.Get(), [](Node& pulse) { pulse.SetActive(true); })
        .Append(cursor.ShowView(LevelHandFadeTime))
        .Append(cursor.PlayAnimation(-deltaY, stepTime, loopCycles))
        .Append(hiding)
        .SetTag(this);
}

Sequence DepthSecretsLevelTutorialView::HideTutorial()
{
    return Sequence()
        .Append(_cursor ? _cursor->HideView(LevelHandFadeTime) : Tween(Sequence()))
        .Join(Tween::Fade(_pulse, 0, LevelHandFadeTime))
        .AppendCallback(this, &DepthSecretsLevelTutorialView::Hide)
        .SetTag(this);
}

void DepthSecretsLevelTutorialView::HideTutorialInstant()
{
    Tweens::Kill(this);
    Hide();
}

void DepthSecretsLevelTutorialView::Hide()
{
    _pulse->SetActive(false);
    if (!_cursor)
        return;
    _cursor->GetNode().SetOpacity(1);
    _pool->ReturnToPool(*_cursor);
}

DepthSecretsLevelView& DepthSecretsLevelView::Build(Node& parent)
{
    Node& node = parent.AddNode("Level", Place::Box(0, 0, 104, 104));
    auto& view = node.Add<DepthSecretsLevelView>();
    view._halo = AddImage(node, Place::Center({152, 152}), "map/node-halo");
    view._mark = AddImage(node, Place::Center({86, 86}), "map/node-locked");
    view._number = AddLabel(view._mark->GetNode(), Place::Center({76, 60}), Style::TileNumber);
    view._tutorial = DepthSecretsLevelTutorialView::Build(node);
    node.Add<Button>().OnClick.Add(&view, [](DepthSecretsLevelView& self) { self.Clicked(self.LevelId); });
    node.Add<PressLook>(view._mark->GetNode());
    node.Add<ButtonAudioController>(AudioName::ButtonCommon);
    return view;
}

DepthSecretsLevelView& DepthSecretsLevelView::Setup(const DepthSecretsLevelViewModel& viewModel)
{
    LevelId = viewModel.LevelId;
    _number->SetText(viewModel.GetFormattedLevelNumber());
    GetNode().SetName("DiveLevel" + _number->Text());
    GetNode().SetPosition(viewModel.Position);
    ChangeViewState(viewModel.ViewStateType);
    return *this;
}

void DepthSecretsLevelView::ChangeViewState(DepthSecretsLevelViewStateType state)
{
    using enum DepthSecretsLevelViewStateType;
    _state = state;
    _mark->SetPicture(state == Passed ? "map/node-done" : state == Current ? "map/node-next" : "map/node-locked");
    _mark->GetNode().SetSize(state == Current ? Vec2{104, 104} : Vec2{86, 86});
    _halo->GetNode().SetActive(state == Current);
    _number->GetNode().SetActive(state == Current);
    Find<Button>()->SetInteractable(state != Passed);
}

void DepthSecretsLevelView::OnReset()
{
    _tutorial->HideTutorialInstant();
    GetNode().SetName("Level");
}
