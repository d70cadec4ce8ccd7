#pragma once

class Device;

// Fills in what Linux tells about model, processor, memory and itself.
void DescribeMachine(Device& device);

// Adds the screen and what draws on it, once a window is open.
void DescribeScreen(Device& device);
