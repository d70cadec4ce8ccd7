-- A player among the helpers.
require "way/veteran"

-- In a level with all helpers open and nothing in the way.
function stuckIn(levels, options)
    comeBack(levels, options)
    enterLevel()
end

function closedLetters()
    local count = 0
    for _, word in ipairs(words()) do count = count + select(2, shown(word):gsub("_", "")) end
    return count
end

-- Taps the first closed letter of the board.
function pickFirst()
    local word = words()[1]
    pick(word, utf8.len(shown(word):match("^[^_]*")) + 1)
end

-- Presses a helper, chooses if it asks, and waits for its letters. Answers how many have opened.
function help(number)
    local before = closedLetters()
    tapSoon("Hint" .. number .. "Button")
    run(0.1)
    if visible "ChooseScreen" then pickFirst() end
    run(0.8)
    return before - closedLetters()
end

local version = 0
function setConfig(name, config)
    version = version + 1
    remote(name, {version = "9." .. version, config = config})
end

-- Into the level, past the invitation to the season's event, but not past the tips.
function playUpToTips()
    play()
    for _ = 1, 8 do
        run(0.5)
        pcall(tap, "CustomEventStartDialogController/CloseButton")
    end
end
