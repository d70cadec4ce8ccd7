#include "game/play/wheel/CombineCharacterTutorial.h"

#include "engine/drawing/shapes/LineView.h"
#include "engine/tweens/Tweens.h"
#include "kit/widgets/Shapes.h"

#include <algorithm>
#include <cmath>

namespace
{
struct BoardTutorialConfig
{
    static constexpr Ease MoveEase = Ease::InOutSine;
    static constexpr float StepDuration = 0.5f;
};

constexpr float GuideWidth = 20;
// From dot to dot.
constexpr float DotStep = 36;
constexpr float GuideFadeSeconds = 0.2f;
// The part of a step in which the hand fades in at the first letter, and out at the last one.
constexpr float FadeSteps = 0.5f;
}

CombineCharacterPathDrawerTutorial& CombineCharacterPathDrawerTutorial::Build(Node& parent)
{
    Node& node = parent.AddNode("GuidingPath");
    auto& path = node.Add<CombineCharacterPathDrawerTutorial>();
    path._line = node.Add<LineView>(GuideWidth, Colors::Path.WithAlpha(0));
    node.SetActive(false);
    return path;
}

Sequence CombineCharacterPathDrawerTutorial::ShowPath(std::vector<Vec2> positions, bool isPathEqual)
{
    Tweens::Kill(this);
    Sequence sequence;
    if (!isPathEqual && _isShown)
        sequence.Append(FadeOut());
    sequence.AppendCallback(
        this,
        [positions = std::move(positions)](CombineCharacterPathDrawerTutorial& self)
        {
            self.SetPath(positions);
            self.GetNode().SetActive(true);
        });
    _isShown = true;
    return sequence.Append(Tween::Alpha(_line, 1, GuideFadeSeconds)).SetTag(this);
}

Sequence CombineCharacterPathDrawerTutorial::HidePath()
{
    Sequence sequence;
    if (!std::exchange(_isShown, false))
        return sequence;
    Tweens::Kill(this);
    return sequence.Append(FadeOut())
        .AppendCallback(this, [](CombineCharacterPathDrawerTutorial& self) { self.GetNode().SetActive(false); })
        .SetTag(this);
}

void CombineCharacterPathDrawerTutorial::SetPath(const std::vector<Vec2>& positions)
{
    float length = 0;
    for (size_t i = 1; i < positions.size(); ++i)
        length += (positions[i] - positions[i - 1]).Length();
    _line->SetPattern("glyphs/disc", std::max(1, int(length / DotStep)));
    _line->SetWorldPoints(positions);
}

Tween CombineCharacterPathDrawerTutorial::FadeOut()
{
    return Tween::Alpha(_line, 0, GuideFadeSeconds);
}

CombineCharacterTutorial& CombineCharacterTutorial::Build(Node& parent)
{
    Node& node = parent.AddNode("GuidingHand", Place::Center({}));
    auto& hand = node.Add<CombineCharacterTutorial>();
    // Offset, so that the fingertip is at the position of the node.
    AddImage(node, Place::Center({120, 120}, {24, -52}), "icons/hand");
    node.SetActive(false);
    return hand;
}

void CombineCharacterTutorial::ShowTutorial(const std::vector<Vec2>& path)
{
    if (path.size() < 2)
        return;
    Tweens::Kill(this);
    GetNode().SetActive(true);
    _path.clear();
    for (const Vec2 point : path)
    {
        GetNode().SetWorldPosition(point);
        _path.push_back(GetNode().Position());
    }
    MoveHand(-FadeSteps);
    const float last = float(path.size() - 1);
    Tween::Value(
        this, -FadeSteps, last + FadeSteps, BoardTutorialConfig::StepDuration * (last + 2 * FadeSteps),
        &CombineCharacterTutorial::MoveHand)
        .SetEase(BoardTutorialConfig::MoveEase)
        .SetLoops(-1);
}

void CombineCharacterTutorial::MoveHand(float progress)
{
    const float last = float(_path.size() - 1);
    const float place = std::clamp(progress, 0.f, last);
    const size_t step = std::min(size_t(place), _path.size() - 2);
    GetNode().SetPosition(Lerp(_path[step], _path[step + 1], place - float(step)));
    GetNode().SetOpacity(std::min(1.f, 3 * (1 - std::abs(progress - place) / FadeSteps)));
}

void CombineCharacterTutorial::HideTutorial()
{
    Tweens::Kill(this);
    GetNode().SetActive(false);
}
