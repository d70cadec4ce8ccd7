#pragma once

#include "kit/dialogs/AddDialog.h"

// The buttons that both rating dialogs have in common.
struct RateAppButtons
{
    Button& Rate;
    Button& Later;
};

// Places everything relative to the panel's top or bottom edge, so that a taller panel has room for stars in between.
RateAppButtons LayOutRateApp(BaseDialogController& dialog);
// The height of a panel without stars.
constexpr float RateAppHeight = 880;
constexpr float RateAppStarsTop = 508;
constexpr float RateAppStarsHeight = 160;
