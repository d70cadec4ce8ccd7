#pragma once

#include "app/developer/capture/ScreenshotsToolComponent.h"
#include "game/play/GameLevelController.h"
#include "game/screens/navigation/NavBarController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/hand/TutorialCursorView.h"

// Markers for parts that only this game has. They do nothing themselves; a tool that takes screenshots finds the parts
// by them.
template <class T>
class MyScreenshotsToolCustomComponentProvider : public ScreenshotsToolComponent<T>
{
public:
    using ScreenshotsToolComponent<T>::ScreenshotsToolComponent;
};

using MyScreenshotsGameLevelControllerProvider = MyScreenshotsToolCustomComponentProvider<GameLevelController>;
using MyScreenshotsToolDialogsManagerProvider = MyScreenshotsToolCustomComponentProvider<DialogsManager>;
using MyScreenshotsToolNavBarProvider = MyScreenshotsToolCustomComponentProvider<NavBarController>;
using MyScreenshotsToolTutorialCursor = ScreenshotsToolComponent<TutorialCursorView>;
