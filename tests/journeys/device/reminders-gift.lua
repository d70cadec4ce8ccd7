-- A click on a gift's notification opens one dialog and pays the gift, once.
require "way/reminders"

for _, leave in ipairs{kill, pause, frame} do
    awaitGift("gift_coins", leave)
    openGift "gift_coins"
    back()
    run(0.6)
    check(visible(gift) and coins() == 350)
    tap(gift .. "/CollectButton")
    check(coins() == 375)
    runUntil(function() return not visible(gift) end)
    for _, name in ipairs{"open_app", "dialog_shown", "reward_get"} do check(reported("notification_" .. name) == 1, name) end
    pause()
    resume()
    run(1)
    check(not visible(gift))
end

-- Killed at any moment, the gift is paid once. A player who has not received it yet sees it again.
for id, amount in pairs{gift_coins = 25, gift_chest = 35} do
    awaitGift(id, pause)
    keepMoments(1)
    openGift(id)
    tap(gift .. "/CollectButton")
    run(1)
    dismiss()
    check(coins() == 350 + amount and not visible(gift), id)
    for moment in eachKill() do
        run(0.5)
        check(coins() == (visible(gift) and 350 or 350 + amount), id .. " after moment " .. moment)
    end
end

-- A gift without goods is reported and opens nothing.
awaitGift("gift_coins", function()
    remote("local_notifications_config",
        [[{"version":"9.0.0","config":{"Notifications":{"gift_coins":{"OpenDialogView":{}}}}}]])
    run(2)
end)
clickNotification "gift_coins"
run(1)
check(not visible(gift) and reported "notification_open_app" == 1)

-- A gift that opens while a level begins prevents neither the event's invitation nor the way back to the cove.
comeBack(33, {date = "2026-03-06T18:00:00"})
dismiss()
plan()
tap "PlayButton"
pause()
clock "2026-03-09T18:01:00"
check(notifications()[1].id == "gift_coins")
openGift "gift_coins"
tap(gift .. "/CollectButton")
runUntil(function() return visible "MarathonStartDialogController" end)
dismiss()
back()
run(1)
check(screen() == "menu")
