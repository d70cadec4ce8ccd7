#pragma once

// How long the movements of the controls take, in seconds.
namespace Motion
{
constexpr float Press = 0.08f;
constexpr float Release = 0.14f;
}
