#pragma once

// How a final screen uses the additional height of a taller screen: the parts of it that go above the medal with its
// texts, above the sea, and above the button.
namespace FinalScreenLayout
{
constexpr float MedalAnchorY = 0.3f;
constexpr float SeaAnchorY = 0.75f;
constexpr float ButtonAnchorY = 0.9f;
}
