#pragma once

#include "kit/dialogs/AddDialog.h"

// What both questions for a rating have in common.
struct RateAppButtons
{
    Button& Rate;
    Button& Later;
};

// Fills the panel from above and from below; a higher one has room for stars in between.
RateAppButtons LayOutRateApp(BaseDialogController& dialog);
// Of a panel without stars.
constexpr float RateAppHeight = 880;
constexpr float RateAppStarsTop = 508;
constexpr float RateAppStarsHeight = 160;
