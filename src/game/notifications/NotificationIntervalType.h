#pragma once

#include "base/enums/Enum.h"

// The slots for reminders: Day_5_2 is the third of the four slots on the fifth day after the player's last visit.
ENUM(
    NotificationIntervalType, None = 1, Day_0_0 = 100, Day_0_1, Day_0_2, Day_0_3, Day_1_0 = 200, Day_1_1, Day_1_2,
    Day_1_3, Day_2_0 = 300, Day_2_1, Day_2_2, Day_2_3, Day_3_0 = 400, Day_3_1, Day_3_2, Day_3_3, Day_5_0 = 500, Day_5_1,
    Day_5_2, Day_5_3, Day_7_0 = 600, Day_7_1, Day_7_2, Day_7_3, Day_10_0 = 700, Day_10_1, Day_10_2, Day_10_3,
    Day_14_0 = 800, Day_14_1, Day_14_2, Day_14_3, Day_21_0 = 900, Day_21_1, Day_21_2, Day_21_3, Day_28_0 = 1000,
    Day_28_1, Day_28_2, Day_28_3)
