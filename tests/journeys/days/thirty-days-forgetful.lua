-- A player who rarely comes, is often offline and changes the language. The game is killed at any moment.
require "way/days"

math.randomseed(7)
local visits = long() and {1, 2, 5, 12, 30} or {1, 12}
local languages = {[5] = "de", [12] = "ru"}

start{date = dayAt(1)}
ads{fill = {interstitial = 1, banner = 1}}
reach(1)
for _, day in ipairs(visits) do
    local minutes = 0
    local function comeLater()
        minutes = minutes + 30
        online(math.random(2) == 1)
        comeAgainAt(dayAt(day, ("%02d:%02d"):format(10 + minutes // 60, minutes % 60)))
    end

    comeLater()
    if languages[day] then
        if screen() == "level" then tapSoon "BackButton" end
        dismiss()
        language(languages[day])
        dismiss()
    end
    play()
    dismiss()
    for _ = 1, 15 do
        if math.random(3) > 1 then
            playLevel()
        else
            local before = level()
            solve()
            run(math.random() * 7)
            comeLater()
            play()
            dismiss()
            check(level() == before + 1, "level " .. before .. " does not end on day " .. day)
        end
    end
    turnHelm()
    visitCove()
end
closeBooks "at the end"
