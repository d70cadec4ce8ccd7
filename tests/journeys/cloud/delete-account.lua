-- Deleting the account needs the right word and a cloud that answers. The next start is that of a new player.
require "way/profile"

local function ask()
    tapSoon "Dialog.Settings.DeleteAccount"
    run(1)
    check(visible "WordField" and not visible "SettingsDialogController")
end

withPortrait()
check(cloudSave "marlow")
local id = userId()
local save = "users/" .. id
check(document(save))

tapSoon "SettingsButton"
ask()
fill("WordField", "delet3")
check(text "WordField" == "DELET")
tap "DeleteButton"
run(1)
check(running() and document(save))

-- The word is gone when the dialog opens again.
fill("WordField", "delete")
tap "CancelButton"
ask()
tap "DeleteButton"
run(1)
check(running() and not visible "Dialog.DeleteAccount.Warning")

cloudUp(false)
fill("WordField", " Delete ")
tap "DeleteButton"
runUntil(function() return visible "NotificationDialog" end, 60)
check(running() and document(save) and coins() == 350 and saved "_FirestoreProgressSaveStatus" == 1)

check(#reminders() > 0)

-- The account is deleted, but the answer is lost. The game says so once the player has closed the dialog, and goes on.
cloudUp(true)
cloudFails("delete", "unanswered")
tapSoon "DeleteButton"
run(15)
check(running() and not document(save) and not visible "SignInSheet")
tap "CancelButton"
run(1)
tap "CloseButton"
runUntil(function() return visible "WarningDialogController" end, 10)
dismiss()
check(coins() == 350 and saved "_FirestoreProgressSaveStatus" == 0)

tapSoon "SettingsButton"
ask()
fill("WordField", "delete")
tapSoon "DeleteButton"
runUntil(function() return not running() end)
check(not document(save) and not saved "_Profile_UserProfile" and not saved "_CoinsAmount")
check(#reminders() == 0)
check(not io.open(dataFolder() .. "/player.dat.last"):read "a":find "_CoinsAmount", "the spare copy is not empty")
restart()
runUntil(function() return visible "Wheel" end)
run(2)
check(level() == 1 and userId() ~= id and not document(save))

-- The new player is asked again about privacy and about reminders.
start{country = "DE", settings = {ConsentCountries = {"DE"}}, permission = "hand", date = "2026-03-02T10:00:00",
    saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000, _IsWelcomeGiftCollected = 1}}
local function refuse(form)
    runUntil(function() return visible(form) end, 10)
    run(0.5)
    tap(form .. "/NoButton")
end
refuse "ConsentForm"
refuse "PermissionForm"
awaitMenu()
dismiss()
tapSoon "SettingsButton"
ask()
fill("WordField", "delete")
tapSoon "DeleteButton"
runUntil(function() return not running() end)
restart()
refuse "ConsentForm"
runUntil(function() return visible "Wheel" end)
restart()
refuse "PermissionForm"
awaitMenu()
dismiss()
