#pragma once

// A taller screen gives each group of the final screen a part of its additional height: these are the parts above the
// medal with its texts, and above the sea with the button.
namespace FinalScreenLines
{
constexpr float MedalLine = 0.3f;
constexpr float SeaLine = 0.75f;
constexpr float ButtonLine = 0.9f;
}
