#pragma once

class Stage;

// Everything behind the splash: the screens, their services and what lies over them.
void BuildMainStage(Stage& stage);
