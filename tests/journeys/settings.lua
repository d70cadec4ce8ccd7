-- The player's choices hold at once, everywhere, and after the next start.
start{size = "1080x1920"}
run(8)
back()
run(1)
tap "SettingsButton"
run(1)
tap "Dialog.Settings.Sound/Switch"
check(saved "_IsSoundMuted" == 1)
tap "Dialog.Settings.Music/Switch"
check(saved "_IsMusicMuted" == 1)
picture "off.png"

tap "Dialog.Settings.Language"
run(1)
tap "en"
run(1)
check(visible "SelectLanguageDialogControllerV2", "the language in use is no choice")
tap "de"
check(text "Dialog.Settings.Sound" == "Töne", text "Dialog.Settings.Sound")
run(1)
check(not visible "SelectLanguageDialogControllerV2")
check(saved "_LocaleName" == "de")
back()
run(1)
check(not visible "SettingsDialogController")
check(text "PlayButton" == "Spielen" and text "NavBar/Main" == "Bucht")
check(coins() == 350)

restart()
run(8)
open "SettingsDialogController"
run(1)
check(text "Dialog.Settings.Sound" == "Töne")
check(saved "_IsSoundMuted" == 1 and saved "_IsMusicMuted" == 1)

for size, locale in pairs{["1080x1920"] = "en", ["1080x2400"] = "de", ["1440x1920"] = "ru"} do
    start{size = size, language = locale}
    run(8)
    back()
    run(1)
    tap "SettingsButton"
    run(1)
    picture("settings-" .. locale .. ".png")
    tap "Dialog.Settings.Language"
    run(1)
    picture("languages-" .. locale .. ".png")
end
