-- How a reminder is planned, shown and clicked.
require "way/veteran"

gift = "OpenAppByNotificationDialogController"

-- The planned reminders, as in "Day_1_0=next_level Day_3_0=gift_coins …". Gives a running game time to plan them.
function plan()
    if running() then run(4) end
    local slots = {}
    for _, reminder in ipairs(reminders()) do slots[#slots + 1] = reminder.slot .. "=" .. reminder.id end
    return table.concat(slots, " ")
end

-- A player who has played on 2 March, and comes to the evening on which this gift is shown. "leave" ends the day of
-- play.
function awaitGift(id, leave, options)
    comeBack(2, options)
    dismiss()
    plan()
    leave()
    clock(id == "gift_coins" and "2026-03-05T18:01:00" or "2026-03-09T18:01:00")
    check(#notifications() == 1 and notifications()[1].id == id)
end

function openGift(id)
    clickNotification(id)
    runUntil(function() return visible(gift) end)
    run(1)
end
