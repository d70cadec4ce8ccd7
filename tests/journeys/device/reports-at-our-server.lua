-- With a host, every report reaches our own server: through pauses, kills, outages and bad answers.
require "way/veteran"

local function count(members)
    local number = 0
    for _ in pairs(members) do number = number + 1 end
    return number
end

local function last(name)
    local records = biStored(name)
    return records[#records]
end

local function away(seconds)
    pause()
    run(seconds)
    resume()
    run(1)
end

start{biServer = true, country = "FR", date = "2026-03-01"}
reach(2)
local all = biStored()
check(all[1].event_data.event_name == "first_launch" and all[2].event_data.event_name == "new_session")
local record = last "level_started"
check(count(record.main_data) == 24 and count(record.state) == 10)
check(record.main_data.country == "FR" and record.main_data.app_id == "tessarine-cove")
check(record.main_data.device_info.os_version == "10" and record.state.coins_balance == coins())

-- After five minutes away the session goes on, after twenty a new one begins. Only the time in focus counts, and no
-- time in which the machine slept.
away(300)
check(#biStored "new_session" == 1 and #biStored "end_session" == 0)
run(20)
clock "2026-03-01T08:00:00"
away(1200)
local seconds = tonumber(last("end_session").event_data.event_data.session_duration)
check(seconds - record.main_data.playtime >= 21 and seconds - record.main_data.playtime <= 30, seconds)
check(last("new_session").event_data.event_data.state == "background")
check(last("new_session").main_data.session_number == 2)
check(table.concat(biReports(), " "):find "end_session new_session")

-- The next start reports the end of the last run's session.
run(9)
pause()
kill()
restart()
run(4)
check(#biStored "first_launch" == 1 and #biStored "end_session" == 2)
check(math.abs(tonumber(last("end_session").event_data.event_data.session_duration) - 10) <= 1)
check(last("new_session").event_data.event_data.state == "default" and biRepeats() == 0)

-- The server's answer decides whether the report of a word is sent again.
dismiss()
play()
reach(2)
for _, case in ipairs{{200, 0}, {400, 0}, {429, 1}, {500, 0}, {503, 1}, {"silence", 1}} do
    local stored, accepted = #biStored "word_selected", #biReports "word_selected"
    if case[1] == "silence" then answerTime(11) else biAnswer(case[1]) end
    swipe(wrong())
    run(12)
    check(#biReports "word_selected" == accepted + 1)
    biAnswer(201)
    answerTime(0)
    run(16)
    check(#biStored "word_selected" == stored + case[2], case[1])
end

-- Six levels without a connection, and a kill while a report is on its way.
start{biServer = true, online = false, date = "2026-03-01"}
reach(7)
answerTime(5)
swipe(words()[1])
run(1)
local accepted = {}
local function countAccepted()
    for _, name in ipairs(biReports()) do accepted[name] = (accepted[name] or 0) + 1 end
end
countAccepted()
kill()
answerTime(0)
restart()
run(6)
check(#biStored() == 0)
countAccepted()
online(true)
run(30)
for name, number in pairs(accepted) do
    check(#biStored(name) >= number, name .. ": " .. #biStored(name) .. " of " .. number)
end
check(#biStored "level_completed" == 6 and biRepeats() == 0)

-- A finished level is reported with all its words, even if the game ends before the last letters have landed.
dismiss()
play()
reach(7)
solve()
kill()
restart()
run(6)
local completed = last("level_completed").event_data.event_data
check(#biStored "level_completed" == 7 and #completed.words_selected == completed.total_words)

-- A level's clock stops in the menu, and a finished level gets no new one.
local function levelClocks()
    local file = assert(io.open(dataFolder() .. "/player.dat"))
    local clocks = 0
    for _ in file:read "a":gmatch "_LevelPlayTime_" do clocks = clocks + 1 end
    file:close()
    return clocks
end
dismiss()
play()
reach(7)
local clock = "_LevelPlayTime_" .. last("level_started").event_data.event_data.level_id
tap "BackButton"
run(2)
local played = saved(clock)
check(tonumber(played) > 0)
away(5)
run(30)
away(5)
check(saved(clock) == played)

dismiss()
play()
reach(7)
solve()
runUntil(function() return visible "ContinueButton" end)
away(5)
run(5)
away(5)
check(levelClocks() == 0)

-- Reports that have not arrived yet are deleted with the game, and do not follow it to another server.
local function deleteGame()
    tapSoon "BackButton"
    run(1)
    dismiss()
    tapSoon "SettingsButton"
    tapSoon "Dialog.Settings.DeleteAccount"
    run(1)
    fill("WordField", "delete")
    tapSoon "DeleteButton"
    runUntil(function() return not running() end)
end

local function changeServer()
    pause()
    kill()
    joinServer "https://away.example.org"
end

for _, leave in ipairs{deleteGame, changeServer} do
    start{server = true, date = "2026-03-01"}
    biAnswer(503)
    reach(3)
    leave()
    biAnswer(201)
    restart()
    run(30)
    for _, name in ipairs{"end_session", "level_completed"} do check(#biStored(name) == 0, name) end
    check(#biStored "new_session" == 1)
end
