-- The way to a reminder and through it.
require "way/veteran"

gift = "OpenAppByNotificationDialogController"

-- "Day_1_0=next_level Day_3_0=gift_coins …", after a run has had its time.
function plan()
    if running() then run(4) end
    local slots = {}
    for _, reminder in ipairs(reminders()) do slots[#slots + 1] = reminder.slot .. "=" .. reminder.id end
    return table.concat(slots, " ")
end

-- A player who has played on 2 March, and the evening on which this gift is shown. "leave" ends his day.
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
