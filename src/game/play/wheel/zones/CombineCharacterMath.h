#pragma once

#include "base/geometry/Geometry.h"
#include "game/play/wheel/zones/WordWheelConfig.h"

// Calculates where the letters of the wheel are, and which of them a finger means. They form a circle, clockwise with
// the first one on top. Points are relative to the middle of the wheel, angles are in degrees.
namespace CombineCharacterMath
{
// The angle between two neighbouring letters; 0 without letters.
float GetAngleStep(int count);
// What a sector loses at each of its edges.
float GetDeadZonePadding(float deadZoneAngle, int count);
Vec2 GetCircularPosition(int index, int count, float radius);

// The ring around the middle, which is divided into a sector for each letter.
bool IsPointInsideRing(Vec2 point, const CombineCharacterData& data);
// The letter's sector of the ring, without the gap to its neighbours.
bool IsPointInsideSector(Vec2 point, const CombineCharacterData& data, int index, int count);
bool IsPointInsideLetter(Vec2 point, Vec2 letter, float radius);
// Whether the point is in the letter's sector of the ring or in the circle around the letter.
bool IsPointInsideZone(Vec2 point, Vec2 letter, const CombineCharacterData& data, int index, int count);
}
