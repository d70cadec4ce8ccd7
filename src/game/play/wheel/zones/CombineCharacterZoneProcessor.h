#pragma once

#include "base/events/Event.h"
#include "base/geometry/Geometry.h"
#include "base/objects/Ref.h"
#include "game/play/wheel/zones/WordWheelConfig.h"

#include <optional>
#include <vector>

class BoardCharacterController;
class CombineCharacterDataService;
class CombineCharacterField;
class CombineCharacterTracker;

// Tells which letters the finger comes to, however fast it moves.
class CombineCharacterZoneProcessor : public Object
{
public:
    using Letters = std::vector<Ref<BoardCharacterController>>;

    CombineCharacterZoneProcessor(
        CombineCharacterField& field, CombineCharacterDataService& data, CombineCharacterTracker& tracker);

    // Raised again for the same letter only after another one, or after the finger was lifted.
    Event<BoardCharacterController*> OnCharacterEnter;

    // Takes the letters in the order of the wheel. Without letters, OnCharacterEnter is never raised.
    void OnCharactersSetup(Letters letters);
    void OnCharactersReset() { OnCharactersSetup({}); }
    // Whether the finger has come to a letter since it went down.
    bool HasEntered() const { return bool(_currentZoneIndex); }
    bool IsLetterAt(Vec2 point) const { return bool(GetZoneIndexByPoint(ToWheel(point))); }
    // Raises OnCharacterEnter once more for the letter on which the finger rests, if any.
    void EnterAgain();

private:
    void OnPress(Vec2 point);
    void OnMove(Vec2 point);
    void OnRelease();

    // Converts a world position into one relative to the middle of the wheel.
    Vec2 ToWheel(Vec2 point) const;
    std::optional<size_t> GetZoneIndexByPoint(Vec2 point) const;
    void ProcessPosition(Vec2 point);

    Ref<CombineCharacterField> _field;
    CombineCharacterDataService& _data;
    CombineCharacterTracker& _tracker;
    Letters _letters;
    CombineCharacterData _pattern;
    std::optional<size_t> _currentZoneIndex;
    // Empty while no finger is on the wheel.
    std::optional<Vec2> _position;
};
