#pragma once

// Prints how much time planning the reminders adds to a frame.
void MeasureReminders();
