#pragma once

#include "base/geometry/Geometry.h"
#include "game/play/wheel/zones/WordWheelConfig.h"

// Where letters stand on the wheel and which of them a finger means. Letters stand clockwise on a circle, the first one
// on top. Points are counted from the middle of the wheel, angles in degrees.
namespace CombineCharacterMath
{
// Between two letters; 0 without letters.
float GetAngleStep(int count);
// What a sector loses at each of its edges.
float GetDeadZonePadding(float deadZoneAngle, int count);
Vec2 GetCircularPosition(int index, int count, float radius);

// The ring around the middle in which each letter has a sector of its own.
bool IsPointInsideRing(Vec2 point, const CombineCharacterData& data);
// The letter's sector of the ring, without the gap to its neighbours.
bool IsPointInsideSector(Vec2 point, const CombineCharacterData& data, int index, int count);
bool IsPointInsideLetter(Vec2 point, Vec2 letter, float radius);
// The ring's sector or the circle around the letter.
bool IsPointInsideZone(Vec2 point, Vec2 letter, const CombineCharacterData& data, int index, int count);
}
