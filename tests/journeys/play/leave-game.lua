-- "Leave game" asks first, and then ends the process with everything saved.
require "way/profile"

local function ask()
    tapSoon "SettingsButton"
    tapSoon "Dialog.Settings.Exit"
    run(0.7)
    check(visible "LeaveButton" and not visible "SettingsDialogController")
end

withPortrait()
for _, way in ipairs{back, function() tap "StayButton" end, function() tap "CloseButton" end} do
    ask()
    way()
    run(0.6)
    check(running() and not visible "LeaveButton")
end
check(#reports "app_exit_dialog_action" == 3)

tap "SettingsButton"
tapSoon "Dialog.Settings.Music/Switch"
tap "Dialog.Settings.Exit"
tapSoon "LeaveButton"
check(not running() and saved "_IsMusicMuted" == 1)
restart()
awaitMenu()
check(visible "ProfileButton" and coins() == 350)
