-- Which reminders are planned for whom, and who is asked for permission.
require "way/reminders"

local usual = "Day_3_0=gift_coins Day_7_0=gift_chest Day_14_0=next_level Day_28_0=gift_chest"

-- Reminders are planned for a new player, but none is shown without permission. The second launch asks for it, once.
start{date = "2026-03-01T10:00:00", permission = "hand"}
run(2)
check(plan() == usual, plan())
check(reminders()[3].due == "2026-03-15T18:00" and reminders()[3].title == "Level 1 is ready")
kill()
clock "2026-03-04T18:01:00"
check(#notifications() == 0)
restart()
runUntil(function() return visible "PermissionForm" end)
run(0.5)
back()
awaitMenu()
restart()
awaitMenu()
dismiss()

-- The settings show the answer and change it.
local function tapSwitch()
    tap "SettingsButton"
    run(0.6)
    tap "Dialog.Settings.Reminders/Switch"
    run(4)
    kill()
end
tapSwitch()
clock "2026-03-07T18:01:00"
check(notifications()[1].id == "gift_coins")
restart()
awaitMenu()
check(#notifications() == 0, "the start has not removed the reminder")
dismiss()
tapSwitch()
clock "2026-03-20T18:01:00"
check(#notifications() == 0)

-- Summer time begins before one of them is due: it comes at six by the player's clock.
comeBack(2, {date = "2026-03-27T09:00:00"})
dismiss()
zone "Europe/Berlin"
pause()
plan()
kill()
clock "2026-03-30T15:59:00"
check(#notifications() == 0)
clock "2026-03-30T16:01:00"
check(notifications()[1].id == "gift_coins")
zone "UTC"

-- Without a notification service there is neither a question nor a switch.
start{permission = "absent", saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000}}
awaitMenu()
open "SettingsDialogController"
run(0.6)
check(visible "Dialog.Settings.Music" and not visible "Dialog.Settings.Reminders")

-- The player has left a level half solved, and the last gift of the login calendar is next.
for _, language in ipairs(long() and {"en", "de", "fr", "es", "pt", "it", "ru", "uk"} or {"en", "ru"}) do
    comeBack(2, {language = language, saved = {_CalendarRewardDayProgress = 6}})
    dismiss()
    tap "PlayButton"
    run(3)
    dismiss()
    swipe(words()[1])
    run(2)
    dismiss()
    local left = #words()
    back()
    check(plan() == "Day_1_0=calendar_reset " .. usual:gsub("next_level", "word_help"), plan())
    local help = reminders()[4].message
    check(select(2, help:gsub("%*+", "")) == left and help:find(tostring(left)), help)
    check(reminders()[1].title:find " 7$", reminders()[1].title)
    for _, reminder in ipairs(reminders()) do check(not (reminder.title .. reminder.message):find "[%[{#]") end
end

-- While the machine is off in the evening, a reminder waits for the morning, unless another one comes that day.
for date, count in pairs{["2026-03-06"] = 1, ["2026-03-09"] = 0} do
    comeBack(2)
    plan()
    kill()
    clock(date .. "T09:00:00")
    check(#notifications() == count, date)
end

-- Scripts from a server: an unknown reminder or an error leaves its slot empty. An endless loop ends the planning,
-- once.
comeBack(2)
dismiss()
plan()
local function planWith(script)
    remote("select_notification_lua_script", script)
    run(2)
    tap "PlayButton"
    run(3)
    dismiss()
    back()
    local slots = plan()
    dismiss()
    return slots
end
check(planWith [[
    function getDay_1_0() return "nobody" end
    function getDay_2_0() error "no" end
    function getDay_5_2() if max_level_id == 2 then return "free_spin" end end]] == "Day_5_2=free_spin")
check(#exceptions() == 1)
check(planWith [[
    function getNone() while true do end end
    getDay_1_0 = getNone
    function getDay_3_0() return "gift_coins" end]] == "")
check(#exceptions() == 1)

-- After a first start late in the evening, there is no reminder on the next day.
start{date = "2026-03-01T23:30:00"}
remote("select_notification_lua_script", [[
    function getDay_1_0() return "next_level" end
    getDay_2_0 = getDay_1_0]])
run(2)
restart()
check(plan() == "Day_2_0=next_level", plan())

-- Reminders at a fixed time come today only if that time is still ahead, and those at the current time never come
-- today. Those at the time of the first session come only once the date has changed, here in UTC alone.
comeBack(2)
dismiss()
local function timed(kind, time)
    return {Info = {ConfiguratorId = "notification_base", ShowTimeType = kind, ShowLockTime = time},
        View = {TitleKey = "Notification.Gift.Title"}}
end
remote("local_notifications_config", {version = "9.0", config = {FirstShowDelayHours = 0, Notifications = {
    past = timed("Default", "08:00:00"), ahead = timed("Default", "11:00:00"), broken = timed("Default", "noon"),
    last = timed "Last", first = timed "First"}}})
local timedScript = [[
    function getDay_0_0() return "past" end
    function getDay_0_1() return "ahead" end
    function getDay_0_2() return "last" end
    function getDay_1_0() return "broken" end
    function getDay_1_2() return "last" end
    function getDay_2_0() return "first" end]]
check(planWith(timedScript) == "Day_0_1=ahead Day_1_2=last", plan())
check(reminders()[1].due == "2026-03-02T11:00" and reminders()[2].due == "2026-03-03T10:00", reminders()[2].due)
zone "America/New_York"
pause()
clock "2026-03-03T01:00:00"
resume()
run(1)
dismiss()
check(planWith(timedScript) == "Day_1_2=last Day_2_0=first", plan())
check(reminders()[2].due == "2026-03-04T20:00", reminders()[2].due)
zone "UTC"

-- Killed while reminders are planned, each slot has its old or its new reminder. A damaged file counts as empty.
comeBack(2)
plan()
clock "2026-03-02T12:00:00"
for _, seconds in ipairs{0.5, 1.2, 2.2} do
    restart()
    awaitMenu()
    run(seconds)
    kill()
    check(plan() == usual, plan())
end
io.open(dataFolder() .. "/reminders.json", "w"):write('{"pending":[{"id"'):close()
check(plan() == "")
restart()
awaitMenu()
check(plan() == usual)
