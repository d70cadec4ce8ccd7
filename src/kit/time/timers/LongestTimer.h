#pragma once

// Ten years. A document may ask for no longer wait: its end could not be written as a date.
constexpr int LongestTimerHours = 87'600;
