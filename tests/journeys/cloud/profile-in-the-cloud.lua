-- Name and portraits follow the player to a second device, and the profile turns saving on and off.
require "way/profile"

comeBack(7)
dismiss()
check(cloudSave "marlow")
openProfile()
fill("NameField", "Marlow")
openPortraits()
tap "Avatar10"
tapSoon "SaveButton"
run(0.6)
closeDialog()
run(2)

-- The second device has fewer levels, and its portraits are open when the copy arrives.
player("second", {saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000, _IsWelcomeGiftCollected = 1,
    _l_TotalLevelId_en = protected(6)}})
awaitMenu()
dismiss()
openProfile()
openPortraits()
tap "Avatar8"
check(cloudSave "marlow")
run(1)
check(#dialogs() == 0)
openProfile()
check(text "NameField" == "Marlow" and portrait() == 10 and owns(10))
openPortraits()
tap "Avatar8"
tap "SaveButton"
run(0.6)
check(portrait() == 8 and owns(10))
closeDialog()
dismiss()

openProfile()
online(false)
tap "CloudButton"
run(0.5)
check(visible "LayerNotificationDialog" and not visible "ConfirmButton")
online(true)
run(3)
tap "CloudButton"
tapSoon "RefuseButton"
check(text "CloudButton" == "Turn saving off")
-- The button is disabled while the last gain waits for the cloud.
earn(10)
cloudUp(false)
tapSoon "CloudButton"
tapSoon "ConfirmButton"
run(1)
check(not pcall(tap, "CloudButton"), "saving can be turned off twice")
runUntil(function() return text "CloudButton" == "Save progress" end, 12)
cloudUp(true)
check(saved "_FirestoreProgressSaveStatus" == 0)
tapSoon "CloudButton"
run(0.7)
check(visible "FirestoreSyncDialogController")
