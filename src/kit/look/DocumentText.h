#pragma once

// The sizes between which developers choose when they read a document. No player sees them.
namespace DocumentText
{
constexpr float BaseFontSize = 32;
constexpr float MinFontSize = 20;
constexpr float MaxFontSize = 56;
}
