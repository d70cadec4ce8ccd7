-- The two rows in the settings, both dialogs, and the sign-in sheet with everything that can go wrong in it.
require "way/cloud"
require "way/player"

for i, screen in ipairs(screensInAllLanguages()) do
    beginOn(deviceAt(3, {language = screen.language, size = screen.size, server = i > 1}))
    toMenu()
    tap "SettingsButton"
    run(1)
    look "settings"
    tap "Dialog.Settings.SaveProgress"
    run(1)
    look "offer"
    tap "SaveButton"
    run(0.5)
    check(#faults() == 0)
    check(trySheet("Ann", phrase, "SignInButton"))
    run(0.5)
    look "sheet"
    cloudFails("get", "lost")
    check(not trySheet("Ann", phrase, "CreateAccountButton"))
    back()
    run(1)
    check(visible "LoadingPane", "the dialog was closed while it was connecting")
    if i == 1 then look "connecting" end
    run(10)
    check(not visible "FirestoreSyncDialogController" and visible "LayerNotificationDialog")
    tap "Dialog.Settings.RestoreProgress"
    run(1)
    check(not visible "Dialog.Settings.RestoreProgress" and not visible "Dialog.Settings.SaveProgress")
    check(saved "_IsFirestoreProgressRestored" == 1 and reported "save_progress_enabled" == 1)
    back()
    run(4)
    open "FirestoreSyncOffConfirmationDialogController"
    run(1)
    look "stop"
    tap "ConfirmButton"
    run(1)
    check(reported "save_progress_confirmation_dialog_enable_click" == 1)
    check(reported "save_progress_confirmation_dialog_disable_click" == 1)

    kill()
    foreignServer(true)
    restart()
    run(3)
    check(visible "CheckInternetConnectionDialogController")
    look "foreign-server"
end

-- Without a network there is only a toast, and no sheet when the network is back. Cancelling is not a lack of one.
player("second", deviceAt(2))
toMenu()
tap "SettingsButton"
run(1)
online(false)
tap "Dialog.Settings.RestoreProgress"
check(visible "LayerNotificationDialog")
online(true)
run(3)
check(not visible "SignInSheet")
tap "Dialog.Settings.RestoreProgress"
run(0.5)
tap "CancelButton"
run(0.5)
check(not visible "NotificationDialog")

tap "Dialog.Settings.SaveProgress"
run(1)
online(false)
tap "SaveButton"
check(visible "ConnectPane" and visible "LayerNotificationDialog")
online(true)
tap "SaveButton"
run(0.5)
check(trySheet("A", phrase, "SignInButton") == "A name has 3 to 32 letters or digits.")
check(trySheet("Ann", "short", "SignInButton") == "A pass phrase has at least 8 characters.")
check(trySheet("ANN", "salt and sand", "CreateAccountButton") == "This name is taken.")
check(not text("PhraseField"):find "sand")
tap "ShowPhrase"
check(text("PhraseField"):find "sand" and text "NameField" == "ANN")
for _ = 1, 4 do check(trySheet("Ann", "salt and sand", "SignInButton") == "No account has this name and pass phrase.") end
check(trySheet("Ann", phrase, "SignInButton") == "Please try again later.")
cloudUp(false)
check(trySheet("Ann", phrase, "SignInButton") == "No connection, or too many players. Try again later.")
cloudUp(true)
cloudFails("account", "lost")
tap "SignInButton"
tap "CancelButton"
run(61)
check(not visible "FirestoreSyncDialogController" and visible "Dialog.Settings.SaveProgress")

-- The server no longer answers when the sheet has closed.
tap "Dialog.Settings.SaveProgress"
run(1)
tap "SaveButton"
run(0.5)
cloudFails("signIn", "lost")
trySheet("Ann", phrase, "SignInButton")
run(11)
check(text "LayerNotificationDialog" == "No connection")

-- Signing in with the keyboard alone. The first save fails, so nobody claims that the progress is saved.
tap "Dialog.Settings.SaveProgress"
run(1)
tap "SaveButton"
run(0.5)
tap "NameField"
write "Ann"
key "Tab"
write(phrase)
cloudFails("put", "lost")
key "Enter"
run(1)
check(text "LayerNotificationDialog" == "Saving is turned on" and not visible "Dialog.Settings.SaveProgress")
check(logged(phrase) == 0 and os.execute("grep -rqF '" .. phrase .. "' " .. dataFolder()) == nil)
