#pragma once

// Ten years. A document may ask for no longer wait: its end could not be written as a date.
constexpr int LongestTimerHours = 87'600;

// For documents: one of no length would end in every frame.
constexpr bool IsTimerLength(int hours)
{
    return hours > 0 && hours <= LongestTimerHours;
}
