#include "game/play/wheel/zones/CombineCharacterZoneProcessor.h"

#include "game/play/wheel/BoardCharacterController.h"
#include "game/play/wheel/zones/CombineCharacterDataService.h"
#include "game/play/wheel/zones/CombineCharacterField.h"
#include "game/play/wheel/zones/CombineCharacterMath.h"
#include "game/play/wheel/zones/CombineCharacterTracker.h"

namespace
{
// The positions of a fast finger are far apart. Its way between them is checked in steps that are smaller than any
// zone.
constexpr float StepLength = 10;
}

CombineCharacterZoneProcessor::CombineCharacterZoneProcessor(
    CombineCharacterField& field, CombineCharacterDataService& data, CombineCharacterTracker& tracker)
    : _field(field),
      _data(data),
      _tracker(tracker)
{
    field.OnPointerDownEvent.Add(this, &CombineCharacterZoneProcessor::OnPress);
    field.OnDragEvent.Add(this, &CombineCharacterZoneProcessor::OnMove);
    field.OnPointerUpEvent.Add(this, &CombineCharacterZoneProcessor::OnRelease);
}

void CombineCharacterZoneProcessor::OnCharactersSetup(Letters letters)
{
    _letters = std::move(letters);
    _currentZoneIndex.reset();
    if (!_letters.empty())
        _pattern = _data.GetCombineCharacterData(int(_letters.size()));
}

void CombineCharacterZoneProcessor::EnterAgain()
{
    _currentZoneIndex.reset();
    if (_position)
        ProcessPosition(*_position);
}

void CombineCharacterZoneProcessor::OnPress(Vec2 point)
{
    const Vec2 position = ToWheel(point);
    _position = position;
    ProcessPosition(position);
    _tracker.CacheAreaTap(
        GetZoneIndexByPoint(position)                                 ? CombineCharacterTapType::Correct
        : CombineCharacterMath::IsPointInsideRing(position, _pattern) ? CombineCharacterTapType::DeadZone
                                                                      : CombineCharacterTapType::MissClick);
}

void CombineCharacterZoneProcessor::OnMove(Vec2 point)
{
    const Vec2 to = ToWheel(point);
    const Vec2 from = std::exchange(_position, to).value_or(to);
    const int steps = std::max(1, int(std::ceil((to - from).Length() / StepLength)));
    for (int i = 1; i <= steps; ++i)
        ProcessPosition(Lerp(from, to, float(i) / float(steps)));
}

void CombineCharacterZoneProcessor::OnRelease()
{
    _currentZoneIndex.reset();
    _position.reset();
}

Vec2 CombineCharacterZoneProcessor::ToWheel(Vec2 point) const
{
    const Node& wheel = _field->GetNode();
    return wheel.WorldToLocal(point) - wheel.Area().Center();
}

std::optional<size_t> CombineCharacterZoneProcessor::GetZoneIndexByPoint(Vec2 point) const
{
    const int count = int(_letters.size());
    for (size_t i = 0; i < _letters.size(); ++i)
    {
        const Vec2 letter = ToWheel(_letters[i]->GetNode().WorldPosition());
        if (CombineCharacterMath::IsPointInsideZone(point, letter, _pattern, int(i), count))
            return i;
    }
    return {};
}

void CombineCharacterZoneProcessor::ProcessPosition(Vec2 point)
{
    const auto zone = GetZoneIndexByPoint(point);
    if (!zone || zone == _currentZoneIndex)
        return;
    _currentZoneIndex = zone;
    OnCharacterEnter(_letters[*zone].Get());
}
