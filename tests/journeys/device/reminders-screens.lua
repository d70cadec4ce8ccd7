-- The question and both gifts in three formats, and the texts of the reminders as translators see them.
require "way/reminders"

for _, screen in ipairs(screensInAllLanguages()) do
    local function see(name)
        check(#faults() == 0, name .. " " .. screen.language)
        if screen.language == "en" or long() then picture(name .. "-" .. screen.language .. ".png") end
    end
    start{language = screen.language, size = screen.size, permission = "hand"}
    run(2)
    restart()
    runUntil(function() return visible "PermissionForm" end)
    run(1)
    see "permission"
    if screen.language == "en" then check(screenTexts("permission-texts")["Permission.Yes"]) end
    tap "YesButton"
    awaitMenu()

    for _, id in ipairs{"gift_coins", "gift_chest"} do
        awaitGift(id, pause, screen)
        openGift(id)
        see(id)
        if screen.language == "en" and id == "gift_coins" then
            local texts = screenTexts "gift-texts"
            check(texts["Notification.Gift.Dialog.Button"]:find "^0.50, 0.[23]%d$")
            check(not texts["NavBar.Main"], "the dialog does not cover the menu")
        end
        tap(gift .. "/CollectButton")
        run(id == "gift_coins" and 0.6 or 3)
        if long() then see(id .. "-taken") end
        dismiss()
    end
    open "SettingsDialogController"
    run(0.6)
    see "settings"
end
