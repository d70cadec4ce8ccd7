#pragma once

class Stage;

// Builds everything that follows the splash screen: the other screens, their services, and what is drawn over them.
void BuildMainStage(Stage& stage);
