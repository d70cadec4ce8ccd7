-- If a document demands it, no level begins without a connection.
for size, locale in pairs{["1080x1920"] = "en", ["1080x2400"] = "de", ["1440x1920"] = "ru"} do
    start{size = size, language = locale}
    run(8)
    back()
    run(1)
    remote("no_internet_dialog_config", '{"version":"9.1","config":{"is_enabled":true}}')
    online(false)
    tap "PlayButton"
    run(4)
    picture("blocker-" .. locale .. ".png")

    back()
    tap "Dialog.NoInternetBlocker.Repeat"
    run(1)
    check(visible "NoInternetBlockerDialogController", "the dialog was closed without a connection")
    online(true)
    tap "Dialog.NoInternetBlocker.Repeat"
    run(1)
    check(not visible "NoInternetBlockerDialogController")
    check(screen() == "level")

    back()
    run(1)
    open "CheckInternetConnectionDialogController"
    run(1)
    picture("check-" .. locale .. ".png")
end
