#pragma once

#include "base/enums/Enum.h"

// The timed events. Preference keys contain the names and saved boards the numbers, so neither may change.
ENUM(
    EventMechanicType, None = 0, StarWord = 1, RedStar = 2, Octopus = 3, TwoFishes = 4, Bingo = 5, FakeContest = 6,
    CustomEvent = 7, Christmas = 8, ChristmasPromotion = 9, Calendar = 10, KnowledgeEvent = 11)

// The events as the schedule names them. Seasonal events have a separate name for each season.
ENUM(
    EventMachineMechanicType, None = 0, Bingo = 1, FakeContest = 2, CustomEventSummer = 3, CustomEventAutumn = 4,
    Christmas = 5, ChristmasPromotion = 6, CustomEventHalloween = 7, CustomEventWinter = 8, CustomEventNewYear = 9,
    CustomEventSpringVibes = 10, CustomEventHolidayOfMiracles = 11, Calendar = 12, StarOdyssey = 13,
    KnowledgeEvent = 14)
