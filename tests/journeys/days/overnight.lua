-- The game is never closed. In the morning, and at midnight, each screen shows the new day.
require "way/daily"
require "way/dive"
require "way/reminders"

-- The game sleeps in the cove, in its settings and in a level. The day's gift appears right there or on the way back.
comeBack(20, {date = "2026-03-02T20:00:00"})
dismiss()
for day, prepare in pairs{
    [3] = function() end,
    [4] = function() tapSoon "SettingsButton" run(1) end,
    [7] = function() enterLevel() end,
} do
    log("before " .. day .. " March")
    prepare()
    local before = belongings()
    pause()
    clock(("2026-03-%02dT08:00:00"):format(day))
    resume()
    run(65)
    if screen() == "level" then tapSoon "BackButton" run(2) end
    dismiss()
    run(1)
    dismiss()
    check(belongings() ~= before, "no gift on " .. day .. " March")
end

tapSoon "ProfileButton"
run(1)
check(text "Player.Profile.Counter.DaysInWeek" == "4", text "Player.Profile.Counter.DaysInWeek" .. " of 4 days this week")
dismiss()

-- That evening there is no reminder.
pause()
clock "2026-03-07T18:01:00"
check(#notifications() == 0, "a reminder came although the player had played that day")
resume()
run(1)

-- At midnight the open profile counts the new day.
tapSoon "ProfileButton"
clock "2026-03-07T23:59:30"
run(95)
check(text "Player.Profile.Counter.DaysInWeek" == "5", text "Player.Profile.Counter.DaysInWeek" .. " of 5 days this week")

-- The month ends while its calendar is open.
comeBack(30, {date = "2026-03-31T23:58:00"})
toCalendar()
run(200)
dismiss()
check((text "MonthTitle"):find "April", "on 1 April the calendar shows " .. text "MonthTitle")
check((text "DaysLeft"):find "30", text "DaysLeft")

-- Today's level was already played while the clock was ahead, so there is a countdown to the next one.
clock "2026-04-02T10:00:00"
run(61)
playToday()
for _, day in ipairs{1, 2} do
    pause()
    clock(("2026-04-%02dT12:00:00"):format(day))
    resume()
    run(2)
end
check((text "NavBar/Ruvuvovod"):find ":", "nothing counts down to the next daily level")

-- In the morning the calendar's tab has a badge while the player is at the aquarium, but not while the calendar is
-- open.
for i, page in ipairs{"Ruvuvovod", "Aquariums"} do
    if i > 1 then playToday() end
    tab(page)
    run(1)
    pause()
    clock(("2026-04-%02dT10:00:00"):format(i + 2))
    resume()
    run(2)
    check(((text "NavBar/Ruvuvovod"):find "!" ~= nil) == (page == "Aquariums"), "wrong calendar badge on " .. page)
end

-- A laptop is closed while the game is open. The game only notices that its window has changed, but in the morning the
-- submarine has its energy.
onTheMap{date = "2026-03-02T22:00:00"}
startDiveLevel()
check(energy() == 5)
clock "2026-03-03T08:00:00"
resume()
run(1)
check(energy() == 6, "no energy for the hours in which the machine slept")

-- After a flight to the east, the new day has its gift, although at home it is still the day of the last one.
zone "America/Los_Angeles"
comeBack(20, {date = "2026-03-27T16:30:00"})
dismiss()
frame()
kill()
zone "Pacific/Auckland"
clock "2026-03-28T06:30:00"
restart()
awaitMenu()
check(saved "_CalendarRewardDayProgress" == 2)

-- The player stays in one level and then flies west. The gift of that day is still there after landing.
zone "Asia/Tokyo"
comeBack(20, {date = "2026-03-05T01:00:00"})
enterLevel()
for _, flight in ipairs{{"Asia/Tokyo", "2026-03-06T01:00:00"}, {"America/Los_Angeles", "2026-03-06T14:00:00"}} do
    pause()
    zone(flight[1])
    clock(flight[2])
    resume()
    check(saved "_CalendarRewardDayProgress" == 2, "the row of daily gifts breaks in " .. flight[1])
end
