#pragma once

// What planning the reminders adds to a frame.
void MeasureReminders();
