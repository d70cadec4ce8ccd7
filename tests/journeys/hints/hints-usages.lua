-- Whatever the documents say, a press either opens letters and is paid for, or opens nothing and is free.
require "way/daily"
require "way/dive"

local opens = {
    first_letter = 1, random_letter = 1, first_letter_random = 1, fish_letter = 1, pick_letter = 1, random = 3,
    first_letters = 3, combo_random = 3, combo_fixed = 3, first_letter_exclude_event = 1, random_exclude_event = 3,
    random_letters = 0, pick_word = false,
}
local names = {}
for name in pairs(opens) do names[#names + 1] = name end
table.sort(names)

local modes = {
    {"baseMode", function() stuckIn(60) end},
    {"ruvuvovodMode", function() comeBack(60) toCalendar() startDay() end},
    {"crosswordMode", function() onTheMap{saved = {_DepthsSecrets_LevelIden = 40}} startDiveLevel() end},
}
-- A short run tries each usage with only one of the effects. Crossings and new fish open more letters.
local animations = {"Missile", "Bubble", "None"}
for m, place in ipairs(modes) do
    local isFirst = true
    for index, name in ipairs(names) do
        for a, animation in ipairs(animations) do
            if long() or a == (index + m) % 3 + 1 then
                if isFirst or closedLetters() < 14 then
                    place[2]()
                    give{Hint_1 = 50}
                end
                isFirst = false
                setConfig("hint_usages_config", {Hint1 = {[place[1]] = name}})
                hintAnimation(animation)
                run(3)
                local before = items "Hint1"
                local count, case = help(1), name .. " in " .. place[1] .. " with " .. animation
                local least = name == "random_letters" and m == 3 and 3 or opens[name] or 1
                local isExact = least == 0 or (m == 1 and opens[name])
                check(isExact and count == least or not isExact and count >= least, case .. " opens " .. count)
                check(items "Hint1" == before - math.min(count, 1), case)
            end
        end
    end
end

stuckIn(60)
-- Without a usage there is neither a button nor the offer of a video. An unknown name counts as no usage.
for _, document in ipairs{"hint_rewarded_button_config", "hint_cursor_mechanic_config", "rv_cell_hint_config",
    "no_money_hint_behaviour_config"} do
    setConfig(document, {})
end
setConfig("hint_usages_config", {Hint1 = {baseMode = "FIRST_LETTER"}, Hint2 = {baseMode = "pick_letter"}})
run(3)
back()
awaitMenu()
enterLevel()
check(not visible "Hint1Button" and visible "Hint2Button" and not visible "VideoHintButton")
run(5)
check(not visible "HintHand")

-- Changing the language during a flight or a choice leaves nothing behind.
for number = 2, 3 do
    stuckIn(60)
    tap("Hint" .. number .. "Button")
    run(0.2)
    language "de"
    dismiss()
    check(not visible "ChooseScreen" and not visible "HintEffect")
end

stuckIn(60)
tap "Hint2Button"
fumble(long() and 300 or 40, 1)
dismiss()
