-- Music and sound can be turned off, at once and for good.
require "way/player"

for _, screen in ipairs(screens) do
    beginOn(screen)
    reach(1)
    back()
    run(1)
    check(heard "MainThemeMusic")
    tap "SettingsButton"
    run(1)
    look "settings"
    tap "Dialog.Settings.Music/Switch"
    tap "Dialog.Settings.Sound/Switch"
    check(saved "_IsMusicMuted" == 1 and saved "_IsSoundMuted" == 1)
    check(not heard "MainThemeMusic")
    run(1)
    look "silence"
    back()
    run(1)
    check(not visible "SettingsDialogController")

    restart()
    run(4)
    check(not heard "MainThemeMusic")
    tap "SettingsButton"
    run(1)
    look "next-day"
end
