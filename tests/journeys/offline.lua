-- What is said without a connection.
for size, locale in pairs{["1080x1920"] = "en", ["1080x2400"] = "de", ["1440x1920"] = "ru"} do
    start{size = size, language = locale}
    run(8)
    remote("no_internet_dialog_config", '{"version":"9.1","config":{"is_enabled":true}}')
    run(1)
    open "NoInternetBlockerDialogController"
    run(1)
    picture("blocker-" .. locale .. ".png")

    -- Nothing but a connection closes it.
    online(false)
    back()
    tap "Dialog.NoInternetBlocker.Repeat"
    run(1)
    check(visible "NoInternetBlockerDialogController")
    online(true)
    tap "Dialog.NoInternetBlocker.Repeat"
    run(1)
    check(not visible "NoInternetBlockerDialogController")

    open "CheckInternetConnectionDialogController"
    run(1)
    picture("check-" .. locale .. ".png")
    back()
    run(1)
end
