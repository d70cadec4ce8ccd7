#pragma once

#include <algorithm>
#include <cstdint>
#include <functional>
#include <numeric>
#include <string>
#include <vector>

// Words without duplicates, in the order in which they were added. A sorted index makes them fast to find.
class WordList
{
public:
    const std::vector<std::string>& All() const { return _words; }

    bool Contains(const std::string& word) const
    {
        const auto place = Find(word);
        return place != _sortedIndices.end() && _words[*place] == word;
    }

    void Add(std::vector<std::string> words)
    {
        // The tens of thousands of words that come with the game are sorted, and need not be inserted one by one.
        if (_words.empty() && std::ranges::adjacent_find(words, std::greater_equal()) == words.end())
        {
            _words = std::move(words);
            _sortedIndices.resize(_words.size());
            std::iota(_sortedIndices.begin(), _sortedIndices.end(), 0);
            return;
        }
        for (std::string& word : words)
        {
            const auto place = Find(word);
            if (place != _sortedIndices.end() && _words[*place] == word)
                continue;
            _sortedIndices.insert(place, uint32_t(_words.size()));
            _words.push_back(std::move(word));
        }
    }

private:
    std::vector<uint32_t>::const_iterator Find(const std::string& word) const
    {
        return std::ranges::lower_bound(
            _sortedIndices, word, {}, [this](uint32_t place) -> auto& { return _words[place]; });
    }

    std::vector<std::string> _words;
    // The indices into _words, sorted by word.
    std::vector<uint32_t> _sortedIndices;
};
