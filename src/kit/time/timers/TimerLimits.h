#pragma once

// Ten years. Documents may not ask for a longer wait, because its end might not fit into a date.
constexpr int MaxTimerHours = 87'600;

// Checks the length of a timer in a document. One without length would end in every frame.
constexpr bool IsValidTimerLength(int hours)
{
    return hours > 0 && hours <= MaxTimerHours;
}
