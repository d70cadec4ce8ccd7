#pragma once

// Font sizes for reading configuration documents in the developer tools. Players never see them.
namespace DocumentText
{
constexpr float BaseFontSize = 32;
constexpr float MinFontSize = 20;
constexpr float MaxFontSize = 56;
}
