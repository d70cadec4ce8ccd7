#pragma once

// How a final screen uses the additional height of a taller screen: the parts of it that go above the medal with its
// texts, above the sea, and above the button.
namespace FinalScreenLines
{
constexpr float MedalLine = 0.3f;
constexpr float SeaLine = 0.75f;
constexpr float ButtonLine = 0.9f;
}
